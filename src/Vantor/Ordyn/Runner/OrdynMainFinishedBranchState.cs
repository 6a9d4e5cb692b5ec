/*
 * Keeps one of two sub-states active, depending on whether the used main reports itself finished
 * or cancelled. The choice is made by InitialState and repeated on update while this state is
 * entered.
 */
namespace Vantor;

/// <summary>Inside a used main, branches on whether the use has ended.</summary>
public sealed class OrdynMainFinishedBranchState : BranchMonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<VantMainUsedMainDataSet> _usedMainData = new();

    [Serialized]
    private StateField _notFinished = new();

    [Serialized]
    private StateField _finished = new();

    /// <summary>
    /// Computed on each read, so the update handler gets the current choice, not the one made on
    /// entry.
    /// </summary>
    protected override IActorState InitialState =>
        (_usedMainData.Data.IsFinishedOrCancelled ? _finished : _notFinished).State;

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _notFinished.InitializeIfNeedsInitialize(pool);
        _finished.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _usedMainData.GetDataSet(Main);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Switches only when the choice differs from the entered sub-state, so an unchanged flag
        // does not restart it.
        this.OnUpdate(s => s.SwitchStateIfNotEntered(s.InitialState));
    }
}
