/*
 * Wraps another state: entry picks a style, prepares it for this main and enters it, and the
 * style's finish event finishes this state. Exit leaves the style and returns a pooled one.
 */
namespace Game;

/// <summary>Runs the dying style chosen in the living data, or the default one.</summary>
public sealed class DyingStyleSelectionState : MonoStateComponent
{
    [Serialized]
    private MonoStateComponent _defaultDyingState;

    private readonly Action<IActorState> _finish;
    private MonoStateComponent? _currentInstanceDyingState;

    public DyingStyleSelectionState() => _finish = _ => FinishIfNot();

    private MonoStateComponent Style => _currentInstanceDyingState ?? _defaultDyingState;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // If nothing usable comes from the pool, the field stays null and the default style runs.
        if (Main.GetDataSet<OrdynLivingDataSet>().DyingStylePrefab is { } template)
            _currentInstanceDyingState = GOPool?.Retrieve(template)?.GetComponent<MonoStateComponent>();
        Style.InitializeFor(Main);
        // Must precede the entry, since a style such as NothingDyingState finishes while it is
        // being entered.
        Style.onStateFinish += _finish;
        Style.CheckoutEnter(Main);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Style.onStateFinish -= _finish;
        Style.CheckoutIf(Main, false);
        _currentInstanceDyingState?.GetComponent<ISceneObjectPoolMember>()?.ReturnPool();
        // Cleared last, because Style would otherwise switch to the default before the chosen one
        // is left.
        _currentInstanceDyingState = null;
    }
}
