namespace Game;

/// <summary>Plays the intro at the very first launch; later ones go straight to the main scene.</summary>
public sealed class IntroSceneBehaviour : Component
{
    private const string LaunchedBefore = "FirstTime";

    [Serialized, SceneName]
    private string _mainSceneName = "";

    /// <summary>Informational only: the settings store whether the game was launched before.</summary>
    [Serialized]
    private VarField<boolCVK, bool> firstTimeRunning = new();

    /// <summary>Calls <see cref="LoadMainScene"/> when it is over.</summary>
    [Serialized]
    private Director _director;

    public void LoadMainScene() => Scenes.Load(_mainSceneName);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (SaveStore.Settings.GetInt(LaunchedBefore) < 1)
            _director.Play();
        else
            LoadMainScene();
        SaveStore.Settings.Set(LaunchedBefore, 1);
        SaveStore.Settings.Save();
    }
}
