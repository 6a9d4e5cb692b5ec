namespace Game;

/// <summary>Replaces the engine tags that proximity detection accepts. Mains already detected stay.</summary>
public sealed class RQSetProximityDetectionTagsState : MonoStateComponent
{
    [Serialized, TagName]
    private List<string> _hostileTags = [];

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        var proximity = Main.GetDataSet<AgentProximityHostileDetectionData>();
        proximity.HostileTagSet.Clear();
        proximity.HostileTagSet.UnionWith(_hostileTags);
        proximity.HostileTags.Clear();
        proximity.HostileTags.AddRange(_hostileTags);
    }
}
