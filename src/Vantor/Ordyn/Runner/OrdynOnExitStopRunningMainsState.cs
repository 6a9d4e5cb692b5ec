/*
 * Fetches the runner's list of running mains from its own main and, when the state exits,
 * force-cancels each entry through that entry's used-main data, without sending a request to the
 * runner.
 */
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
        RunningList.List.CancelUntilStable(running =>
        {
            // A listed main may already be destroyed, and its data set must not be read then.
            if (Alive(running))
                running.GetDataSet<VantMainUsedMainDataSet>().ForceCancelMain("ExitCancel");
        });
    }
}
