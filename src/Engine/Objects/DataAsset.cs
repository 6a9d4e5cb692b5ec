namespace Engine;

/// <summary>Authored data that is loaded once for the whole run and compared by identity. Its run-time state outlives scenes.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>The asset's content path; empty for assets created at run time.</summary>
    public string Path { get; internal set; } = "";

    /// <summary>Called once, when the authored fields are filled, on loaded assets and on copies.</summary>
    protected virtual void WhenLoaded() { }

    internal void RaiseLoaded() => WhenLoaded();
}
