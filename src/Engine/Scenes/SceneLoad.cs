namespace Engine;

/// <summary>A pending scene change; a routine can yield it.</summary>
public sealed class SceneLoad : IWaitable
{
    internal SceneLoad(string name, SceneChange change) => (Name, Change) = (name, change);

    public string Name { get; }

    /// <summary>True once the new scene's created callbacks have run, or the load has failed.</summary>
    public bool Done { get; internal set; }

    /// <summary>Whether the change failed, such as for an unknown scene; the error is logged.</summary>
    public bool Failed { get; internal set; }

    public float Progress => Done ? 1 : 0;

    internal SceneChange Change { get; }
}

internal enum SceneChange
{
    Replace,
    Add,
    Remove,
}
