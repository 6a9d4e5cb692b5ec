namespace Vantor;

/// <summary>Told of the application's phases. The flag is true when the phase had passed before the behaviour was told.</summary>
public interface IDirezizApplicationBehaviour
{
    void Configure(IScriptableObjectPool? soPool, ISceneObjectPoolKeeper? goPool);

    void OnApplicationFirstTimeRun();

    void OnApplicationInjected(bool wasInjected);

    void OnApplicationPrepare(bool wasPrepared);
}
