namespace Drevno;

/// <summary>Associates a list of scenes with their missions.</summary>
public sealed class LevelListMissionProxy : DataAsset
{
    [Serialized]
    public MissionDictionaryData? DictionaryData;

    [Serialized]
    public MissionListData? ListData;

    [Serialized]
    public List<string> SceneNames = [];
}
