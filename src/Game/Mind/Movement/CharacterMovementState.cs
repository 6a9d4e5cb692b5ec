namespace Game;

/// <summary>A state that reads or drives the movement of its main.</summary>
public abstract class CharacterMovementState : TickingState
{
    protected OrdynMovementDataSet MovementData { get; private set; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        MovementData = Main.GetDataSet<OrdynMovementDataSet>();
    }
}
