namespace Vantor;

/// <summary>What a state reports about itself.</summary>
[Flags]
public enum StateFlags
{
    Nothing = 0,
    Running = 1,
    Finished = 2,
    Initialized = 4,
}

/// <summary>Which calls a state asks for.</summary>
public enum UpdateMode
{
    Update,
    FixedUpdate,
    LateUpdate,
}
