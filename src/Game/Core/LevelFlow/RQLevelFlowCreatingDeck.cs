namespace Game;

/// <summary>The level waits for the deck builder, and the mind stands still.</summary>
public sealed class RQLevelFlowCreatingDeck : MonoStateComponent
{
    private OrdynMovementDataSet _movement;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _movement = RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>();
        _movement.CanMove = false;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _movement.CanMove = true;
    }
}
