namespace Engine;

/// <summary>What happened to an object that physics follows.</summary>
[Flags]
internal enum PoseChange : byte
{
    None = 0,
    Position = 1,
    Rotation = 2,
    Scale = 4,

    /// <summary>An ancestor moved, or became another one.</summary>
    Carried = 8,
    Layer = 16,

    /// <summary>A setting of the component itself.</summary>
    Settings = 32,
}
