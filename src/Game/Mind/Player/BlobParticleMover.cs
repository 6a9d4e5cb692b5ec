namespace Game;

/// <summary>Gives components on the blob access to the mind's data once the game mode has started.</summary>
public sealed class BlobParticleMover : DirezizGameModeBehaviour
{
    [Serialized]
    public IMainBehaviour PlayerMain;

    public RQPlayerDataSet? PlayerCharacterDataSet { get; private set; }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        PlayerCharacterDataSet = PlayerMain.GetDataSet<RQPlayerDataSet>();
    }
}
