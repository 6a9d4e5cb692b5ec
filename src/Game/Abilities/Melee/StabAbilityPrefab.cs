namespace Game;

/// <summary>Marks the stab ability's template.</summary>
public sealed class StabAbilityPrefab : Component;
