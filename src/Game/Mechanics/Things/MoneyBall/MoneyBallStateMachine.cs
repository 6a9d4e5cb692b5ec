/*
 * Goes from idle to moving once CanMove is set. There is no transition back, so clearing the flag
 * later does not stop the ball.
 */
namespace Game;

/// <summary>The money ball waits until it is activated.</summary>
public sealed class MoneyBallStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _moving = new();

    [Serialized]
    private StateField _idle = new();

    [Serialized]
    private VantDataSetGetter<MoneyBallDataSet> _moneyBallData = new();

    protected override StateField InitialState => _idle;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_idle, _moving, () => _moneyBallData.Data.CanMove);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Fills the getter's Data, which the transition's callback reads.
        _moneyBallData.GetDataSet(Main);
    }
}
