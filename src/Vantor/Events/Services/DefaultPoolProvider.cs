namespace Vantor;

/// <summary>The application's pools for code that has neither a main nor a blackboard at hand.</summary>
public sealed class DefaultPoolProvider : InjectionPersistentSingleton<DefaultPoolProvider>
{
    [Serialized]
    private VarField<IScriptableObjectPoolCVK, IScriptableObjectPool> _soPool = new();

    [Serialized]
    private VarField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> _goPool = new();

    private bool _isReady;

    /// <summary>None, with an error, before the application's services stand.</summary>
    public static ISceneObjectPoolKeeper? GetGOPool() => Ready()?._goPool.Value;

    /// <summary>None, with an error, before the application's services stand.</summary>
    public static IScriptableObjectPool? GetSOPool() => Ready()?._soPool.Value;

    public static SceneObject? Retrieve(SceneObject template) => GetGOPool()?.Retrieve(template);

    public static SceneObject? Retrieve(SceneObject template, Vector3 position, Quaternion rotation) =>
        GetGOPool()?.Retrieve(template, position, rotation);

    protected override void OnInitializeInjected()
    {
        base.OnInitializeInjected();
        _soPool.GetGlobal();
        _goPool.GetGlobal();
        _isReady = true;
    }

    private static DefaultPoolProvider? Ready()
    {
        if (!Application.IsPlaying || instance is not { } provider)
            return null;
        if (provider is { _isReady: true, IsApplicationInjected: true })
            return provider;
        Log.Error(
            provider._isReady ? "Application not injected, returning null" : "Instance not ready!, returning null"
        );
        return null;
    }
}
