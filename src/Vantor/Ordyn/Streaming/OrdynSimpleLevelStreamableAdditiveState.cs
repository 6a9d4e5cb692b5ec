/*
 * Maps the three range flags of the main's streamable data to three independent sub-states, so
 * several can run at once. FollowFlags applies the flags on entry and again after each
 * onAnyChanged event.
 */
namespace Vantor;

/// <summary>Runs one state for each range that its main is inside.</summary>
public sealed class OrdynSimpleLevelStreamableAdditiveState : InitializedMonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynSimpleLevelStreamableDataSet> _streamableData = new();

    [Serialized]
    private VantState _farRange = new();

    [Serialized]
    private VantState _midRange = new();

    [Serialized]
    private VantState _closeRange = new();

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _farRange.InitializeIfNeedsInitialize(pool);
        _midRange.InitializeIfNeedsInitialize(pool);
        _closeRange.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Must come before FollowFlags and the subscription, which both read the fetched data.
        _streamableData.GetDataSet(Main);
        // A flag that was set before entry raises no event now, so the states are matched once by
        // hand.
        FollowFlags();
        this.Subscribe(
            _streamableData.Data,
            (d, h) => d.onAnyChanged += h,
            (d, h) => d.onAnyChanged -= h,
            (OrdynSimpleLevelStreamableAdditiveState s, IMainBehaviour _) => s.FollowFlags()
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Passes false whatever the flags say, because a main can still be inside a range when
        // this state exits.
        _farRange.State.CheckoutIf(Main, false);
        _midRange.State.CheckoutIf(Main, false);
        _closeRange.State.CheckoutIf(Main, false);
    }

    /// <summary>
    /// One changed flag reapplies all three, so CheckoutIf also receives values that its state
    /// already follows.
    /// </summary>
    private void FollowFlags()
    {
        var flags = _streamableData.Data;
        _farRange.State.CheckoutIf(Main, flags.IsInsideFarRange);
        _midRange.State.CheckoutIf(Main, flags.IsInsideMidRange);
        _closeRange.State.CheckoutIf(Main, flags.IsInsideCloseRange);
    }
}
