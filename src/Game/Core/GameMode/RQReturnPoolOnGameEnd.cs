namespace Game;

/// <summary>Returns its object to the pool when the game mode is finalized.</summary>
public sealed class RQReturnPoolOnGameEnd : DirezizGameModeBehaviour
{
    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        GetComponent<GOPoolMember>()?.ReturnPool();
    }
}
