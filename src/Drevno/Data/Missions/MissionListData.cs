namespace Drevno;

public sealed class MissionListData : ScriptableObjectData<List<MissionData>>
{
    /// <summary>The dictionary that this list belongs to.</summary>
    [Serialized]
    public MissionDictionaryData? Dictionary;
}
