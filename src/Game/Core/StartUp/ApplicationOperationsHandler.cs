/*
 * Runs two configured lists of states at fixed points of the application's life, each in list
 * order. An empty list does nothing.
 */
namespace Game;

/// <summary>Runs states once, at the first launch ever and whenever the application is prepared.</summary>
public sealed class ApplicationOperationsHandler : DirezizApplicationBehaviour
{
    [Serialized]
    private List<MonoStateComponent> _firstTimeRun = [];

    [Serialized]
    private List<MonoStateComponent> _applicationPrepare = [];

    public override void OnApplicationFirstTimeRun()
    {
        base.OnApplicationFirstTimeRun();
        Run(_firstTimeRun);
    }

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        // The value of wasPrepared is not consulted, so these states run again on a repeated
        // preparation and must tolerate that.
        Run(_applicationPrepare);
    }

    private static void Run(List<MonoStateComponent> states)
    {
        foreach (var state in states)
            state.CheckoutInstant(null);
    }
}
