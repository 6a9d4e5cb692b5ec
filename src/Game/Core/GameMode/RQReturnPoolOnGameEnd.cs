namespace Game;

/// <summary>Gives its object back to the pool when the level goes.</summary>
public sealed class RQReturnPoolOnGameEnd : DirezizGameModeBehaviour
{
    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        GetComponent<GOPoolMember>()?.ReturnPool();
    }
}
