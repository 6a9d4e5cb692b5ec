namespace Vantor;

/// <summary>On exit, cancels everything that a runner runs, oldest first.</summary>
public sealed class OrdynOnExitStopRunningMainsState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynListDataSet<IMainBehaviour>> _runningList = new();

    public OrdynListDataSet<IMainBehaviour> RunningList => _runningList.Data;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _runningList.GetDataSet(Main);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Each entry once: one that its cancel doesn't remove, or that is started anew by it, must not keep this running.
        foreach (var running in RunningList.List.ToArray())
            if (Alive(running) && RunningList.Contains(running))
                running.GetDataSet<VantMainUsedMainDataSet>().ForceCancelMain("ExitCancel");
    }
}
