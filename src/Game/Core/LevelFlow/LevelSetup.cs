namespace Game;

/// <summary>What kind of level this is, and what it announces.</summary>
public sealed class LevelSetup : DirezizGameModeBehaviour
{
    [Serialized]
    public bool TutorialLevel;

    [Serialized]
    public bool BossLevel;

    [Serialized]
    public bool BonusLevel;

    [Serialized]
    public Text? announcerTxt;

    [Serialized]
    public string levelStartAnnounce = "";

    [Serialized]
    public string BonusLevelStartAnnounce = "";

    [Serialized]
    public string BossLevelStartAnnounce = "";

    [Serialized]
    public string[] killedAllEnemiesAnnounce = [];

    /// <summary>Holds what the level spawns.</summary>
    [Serialized]
    public Transform GlobalParent;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (RQMainGroups.LevelFlowData.BonusLevel)
            levelStartAnnounce = BonusLevelStartAnnounce;
    }
}
