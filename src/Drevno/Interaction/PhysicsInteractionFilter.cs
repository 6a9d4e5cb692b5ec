namespace Drevno;

/// <summary>Decides by count, tag and group which contacts pass.</summary>
public abstract class PhysicsInteractionFilter : Component
{
    public const string PlayerTag = "Player";

    /// <summary>Reset the contact count whenever the component is enabled.</summary>
    [Serialized]
    private bool resetTriggerOnEnable;

    /// <summary>Only the first contact passes.</summary>
    [Serialized]
    private bool triggerOnce;

    /// <summary>Turn this off to apply <see cref="maxTriggerCount"/>.</summary>
    [Serialized]
    private bool triggerInfiniteTimes = true;

    [Serialized]
    private int maxTriggerCount = 2;

    /// <summary>Put this object into the group <see cref="groupName"/>; this turns <see cref="onlySameTag"/> off.</summary>
    [Serialized]
    private bool hasGroup;

    [Serialized]
    private string groupName = "Group-";

    /// <summary>With <see cref="hasGroup"/>, it overrides all tests below.</summary>
    [Serialized]
    private bool onlySameGroup;

    /// <summary>Use <see cref="spesificGroupList"/> in place of <see cref="spesificGroup"/>.</summary>
    [Serialized]
    private bool multipleSpesificGroup;

    /// <summary>The only group that passes; empty for no group test.</summary>
    [Serialized]
    private string spesificGroup = "";

    [Serialized]
    private List<string> spesificGroupList = [];

    /// <summary>Pass only objects tagged "Player", whatever their group.</summary>
    [Serialized]
    private bool onlyPlayer;

    /// <summary>Pass only objects with this object's engine tag.</summary>
    [Serialized]
    private bool onlySameTag;

    private HashSet<string> spesificGroupHashSet = [];
    private string selfTag = "";

    public bool IsTriggered => TriggerCount > 0;

    public bool TriggerOnce => triggerOnce;

    /// <summary>The number of contacts that have passed.</summary>
    public int TriggerCount { get; private set; }

    public virtual void Initialize()
    {
        if (hasGroup)
        {
            this.GetOrAddComponent<PhysicsInteractionGroup>().GroupName = groupName;
            onlySameTag = false;
        }
        if (triggerOnce)
            (triggerInfiniteTimes, maxTriggerCount) = (false, 1);
        selfTag = SceneObject.Tag;
        spesificGroupHashSet = [.. spesificGroupList];
    }

    /// <summary>Counts the contact if it passes.</summary>
    public bool ApplyFilter(SceneObject other)
    {
        if (!triggerInfiniteTimes && TriggerCount >= maxTriggerCount || !Accepts(other))
            return false;
        TriggerCount++;
        return true;
    }

    protected override void WhenCreated() => Initialize();

    protected override void WhenEnabled()
    {
        if (resetTriggerOnEnable)
            TriggerCount = 0;
    }

    private static string? GroupOf(SceneObject target) => target.GetComponent<PhysicsInteractionGroup>()?.GroupName;

    private bool Accepts(SceneObject other)
    {
        if (hasGroup && onlySameGroup)
            return GroupOf(other) == groupName;
        if (onlyPlayer)
            return other.Tag == PlayerTag;
        if (onlySameTag && other.Tag != selfTag)
            return false;
        if (multipleSpesificGroup)
            return GroupOf(other) is { } group && spesificGroupHashSet.Contains(group);
        return spesificGroup.Length == 0 || GroupOf(other) == spesificGroup;
    }
}
