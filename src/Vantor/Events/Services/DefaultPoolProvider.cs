namespace Vantor;

/// <summary>Provides the application's pools to code that has no main or blackboard.</summary>
public sealed class DefaultPoolProvider : InjectionPersistentSingleton<DefaultPoolProvider>
{
    [Serialized]
    private VarField<IScriptableObjectPoolCVK, IScriptableObjectPool> _soPool = new();

    [Serialized]
    private VarField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> _goPool = new();

    private bool _isReady;

    /// <summary>Logs an error and returns null until the application is injected.</summary>
    public static ISceneObjectPoolKeeper? GetGOPool() => Ready()?._goPool.Value;

    /// <summary>Logs an error and returns null until the application is injected.</summary>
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
