namespace Game;

/// <summary>Advances the level counters at every request, whatever the level's result.</summary>
public sealed class CustomLevelIncrementState : LevelIncrementState;
