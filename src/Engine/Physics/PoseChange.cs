namespace Engine;

/// <summary>The changes to an object that the simulation has yet to apply.</summary>
[Flags]
internal enum PoseChange : byte
{
    None = 0,
    Position = 1,
    Rotation = 2,
    Scale = 4,

    /// <summary>An ancestor moved, or the object was reparented.</summary>
    Ancestor = 8,
    Layer = 16,

    /// <summary>A setting of the component changed.</summary>
    Settings = 32,
}
