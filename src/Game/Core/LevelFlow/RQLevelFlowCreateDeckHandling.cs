/*
 * Follows the deck builder's opened and closed events through SetOpen, which records the state in
 * Level.IsCreatingDeck and lets the player move only while the deck is closed.
 */
namespace Game;

/// <summary>Holds the mind still while the deck builder is open, however it was opened.</summary>
public sealed class RQLevelFlowCreateDeckHandling : LevelFlowState
{
    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        VDebug.Log(
            "RQLevelFlow: When deck is opened by any means, we will catch it by open and close events and set a flag: IsCreatingDeck and also make player's CanMove = false"
        );
        this.Subscribe(Level.CreateDeckOpenedEvent, s => s.SetOpen(true));
        this.Subscribe(Level.CreateDeckClosedEvent, s => s.SetOpen(false));
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        // The flag is in the level's data set, so it would outlast this state if the deck were
        // still open.
        Level.IsCreatingDeck = false;
    }

    private void SetOpen(bool isOpen)
    {
        Level.IsCreatingDeck = isOpen;
        RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>().CanMove = !isOpen;
    }
}
