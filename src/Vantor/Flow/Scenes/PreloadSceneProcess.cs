namespace Vantor;

/// <summary>Creates the application root once per session. Place it in the first scene.</summary>
public sealed class PreloadSceneProcess : Component
{
    internal const string RootPath = "Prefab/Main/P_Main";

    /// <summary>Loads the root's template ahead of time, so that creating it later is faster.</summary>
    public static void Prepare() => Resources.Load<SceneObject>(RootPath);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Resources.Load<SceneObject>(RootPath) is { } root)
            GlobalPrefabs.GetOrAdd(root);
        else
            Log.Error($"There is no application root at {RootPath}", this);
    }
}
