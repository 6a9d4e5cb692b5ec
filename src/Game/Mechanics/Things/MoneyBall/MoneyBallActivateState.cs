/*
 * Sets CanMove on the referenced ball's data, which lets MoneyBallStateMachine go from idle to
 * moving.
 */
namespace Game;

/// <summary>Starts a money ball, and finishes.</summary>
public sealed class MoneyBallActivateState : MonoStateComponent
{
    [Serialized]
    private SceneObject _moneyBallMainObject;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _moneyBallMainObject.GetComponent<IMainBehaviour>()!.GetDataSet<MoneyBallDataSet>().CanMove = true;
        FinishIfNot();
    }
}
