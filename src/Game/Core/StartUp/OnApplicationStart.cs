namespace Game;

/// <summary>For developers: opens a level by its stored number. It can wipe all settings, so no shipped scene has it.</summary>
public sealed class OnApplicationStart : Component
{
    [Serialized]
    public int currentLVL;

    [Serialized]
    public string currentLvlName = "";

    [Serialized]
    public bool clearPlayerPrefs;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        currentLVL = SaveStore.Settings.GetInt("Wb_MAXLVL", 1);
        currentLvlName = $"Level {currentLVL}";
        Scenes.Load(currentLvlName);
        if (!clearPlayerPrefs)
            return;
        SaveStore.Settings.Clear();
        SaveStore.Settings.Save();
    }
}
