namespace Game;

/// <summary>The level's kind and announcement texts.</summary>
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

    /// <summary>The line that follows the level's title; empty for none. Boss and bonus levels use their own.</summary>
    [Serialized]
    public string levelStartAnnounce = "";

    [Serialized]
    public string BonusLevelStartAnnounce = "";

    [Serialized]
    public string BossLevelStartAnnounce = "";

    [Serialized]
    public string[] killedAllEnemiesAnnounce = [];

    /// <summary>The parent of objects that the level spawns.</summary>
    [Serialized]
    public Transform GlobalParent;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (RQMainGroups.LevelFlowData.BonusLevel)
            levelStartAnnounce = BonusLevelStartAnnounce;
    }
}
