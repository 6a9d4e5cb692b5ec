namespace Engine;

/// <summary>A scene change under way; a routine can yield it.</summary>
public sealed class SceneLoad : IWaitable
{
    internal SceneLoad(string name, SceneChange change) => (Name, Change) = (name, change);

    public string Name { get; }

    /// <summary>True once the created calls of the new scene have run, or the load has failed.</summary>
    public bool Done { get; internal set; }

    /// <summary>No such scene; an error line tells it.</summary>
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
