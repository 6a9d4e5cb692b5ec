namespace Drevno;

/// <summary>Ties a list of scenes to the missions that it stands for.</summary>
public sealed class LevelListMissionProxy : DataAsset
{
    [Serialized]
    public MissionDictionaryData? DictionaryData;

    [Serialized]
    public MissionListData? ListData;

    [Serialized]
    public List<string> SceneNames = [];
}
