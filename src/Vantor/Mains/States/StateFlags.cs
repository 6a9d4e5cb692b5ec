namespace Vantor;

/// <summary>The status of a state.</summary>
[Flags]
public enum StateFlags
{
    Nothing = 0,
    Running = 1,
    Finished = 2,
    Initialized = 4,
}

/// <summary>Selects the tick that a state subscribes to.</summary>
public enum UpdateMode
{
    Update,
    FixedUpdate,
    LateUpdate,
}
