namespace Vantor;

/// <summary>Marks the template of a disable, such as a stun, and defines its priority.</summary>
public sealed class OrdynCharacterDisableObject : Component
{
    /// <summary>Only a higher priority replaces the active disable.</summary>
    [Serialized]
    private int _priority;

    [Serialized]
    private bool _perAssignReenter;

    /// <summary>Also applies to a main that is immune to disables.</summary>
    [Serialized]
    private bool _overridesImmunity;

    public bool OverridesImmunity => _overridesImmunity;

    public int Priority => _priority;

    /// <summary>Restarts when it is assigned again while active.</summary>
    public bool PerAssignReenter => _perAssignReenter;
}
