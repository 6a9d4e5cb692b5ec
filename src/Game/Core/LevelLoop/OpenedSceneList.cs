namespace Game;

/// <summary>
/// The level list of a run that began with a scene opened by itself: that scene takes the place of the current level, so
/// that a loss reloads it.
/// </summary>
public sealed class OpenedSceneList : DirezizApplicationBehaviour, ILevelListConfig
{
    [Serialized]
    private VarField<ILevelListConfigCVK, ILevelListConfig> _levelList = new();

    [Serialized]
    private VarField<intCVK, int> _loadedLevelIndex = new();

    private ILevelListConfig _levels;
    private string _openedScene = "";
    private int _openedIndex;

    public int TotalLevelCount => _levels.TotalLevelCount;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _levelList.Get(null);
        _loadedLevelIndex.Get(null);
        (_levels, _openedScene, _openedIndex) = (_levelList.Value, Scenes.Active.Name, _loadedLevelIndex.Value);
        _levelList.Value = this;
    }

    public string GetLevel(int index) =>
        _loadedLevelIndex.Value == _openedIndex ? _openedScene : _levels.GetLevel(index);
}
