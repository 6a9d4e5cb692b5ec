/*
 * Picks the box's state from flags in the data set it shares with LootBoxPowerUpButtonHandler.
 * PlayerNearby switches between idle and detected, and the two purchase flags, which the handler
 * sets, lead to collected.
 */
namespace Game;

/// <summary>Opens the box while the player is near, until both offers are bought.</summary>
public sealed class LootBoxStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _idle = new();

    [Serialized]
    private StateField _detected = new();

    [Serialized]
    private StateField _collected = new();

    [Serialized]
    private VantDataSetGetter<LootBoxDataSet> _lootBoxData = new();

    protected override StateField InitialState => _idle;

    private LootBoxDataSet Box => _lootBoxData.Data;

    /// <summary>
    /// The conditions are lambdas, so Box is read when they are evaluated, not when they are added.
    /// </summary>
    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_idle, _detected, () => Box.PlayerNearby);
        AddCallbackTransition(_detected, _idle, () => !Box.PlayerNearby);
        // Speed may count as collected on entry, and then buying health is enough.
        AddAnyCallbackTransition(_collected, () => Box.HealCollected && Box.SpeedCollected);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _lootBoxData.GetDataSet(Main);
    }
}
