namespace Vantor;

/// <summary>The authored list of level scenes.</summary>
public class LevelListConfig : DataAsset, ILevelListConfig
{
    /// <summary>The folder in which tools search for level scenes.</summary>
    [Serialized]
    private string _levelPath = "";

    [Serialized, SceneName]
    private List<string> _levelScenes = [];

    public Action? editorOnInjectLevels;

    public string LevelPath => _levelPath;

    public int TotalLevelCount => _levelScenes.Count;

    public List<string> LevelScenes
    {
        get => _levelScenes;
        set => _levelScenes = value;
    }

    public string GetLevel(int index) => _levelScenes[index];

    /// <summary>Lets a tool fill the list.</summary>
    public void InjectLevelsEditor() => editorOnInjectLevels?.Invoke();
}
