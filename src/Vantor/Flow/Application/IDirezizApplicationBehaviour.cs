namespace Vantor;

/// <summary>Notified of the application's phases. The flag is true when a past phase is being replayed.</summary>
public interface IDirezizApplicationBehaviour : IPhaseBehaviour
{
    void OnApplicationFirstTimeRun();

    void OnApplicationInjected(bool wasInjected);

    void OnApplicationPrepare(bool wasPrepared);
}
