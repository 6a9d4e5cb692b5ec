namespace Drevno;

/// <summary>All missions by number.</summary>
public sealed class MissionDictionaryData : ScriptableObjectData<IntMissionDictionary>
{
    [Serialized]
    public int LastOpenedScene;

    [Serialized]
    public MissionData? LastOpenedMission;

    [Serialized]
    public MissionGroupData[] AllMissionGroups = [];

    [Serialized]
    public MissionGroupListData? MissionGroupPair;

    [Serialized]
    public MissionListData? MissionListData;

    [Serialized]
    public string Note = "Default Mission Dictionary";

    public List<string> GetSceneNames() => [.. Data?.Values.Select(mission => mission.SceneName) ?? []];
}
