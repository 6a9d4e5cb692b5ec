/*
 * Holds the missions as an asset, along with the last opened one and references to their groups
 * and list.
 */
namespace Drevno;

/// <summary>All missions by number.</summary>
public sealed class MissionDictionaryData : ScriptableObjectData<IntMissionDictionary>
{
    /// <summary>A scene index.</summary>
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

    /// <summary>
    /// Builds a new list on each call, empty when Data is null; scenes shared by missions repeat.
    /// </summary>
    public List<string> GetSceneNames() => [.. Data?.Values.Select(mission => mission.SceneName) ?? []];
}
