namespace Game;

/// <summary>A sandbox main that is registered by its archetype instead of joining entity groups.</summary>
public sealed class SandrelMain : TickingMain
{
    static SandrelMain() => Runtime.OnReset(ExistingSandrelMainBehaviours.Clear);

    /// <summary>The living mains of each archetype id, in the order of their creation.</summary>
    public static Dictionary<string, List<SandrelMain>> ExistingSandrelMainBehaviours { get; } = [];

    // Deliberately skips the base call, which would join the groups.
    protected override void WhenCreated()
    {
        ExistingSandrelMainBehaviours.TryAdd(ArchetypeID, []);
        ExistingSandrelMainBehaviours[ArchetypeID].Add(this);
    }

    protected override void OnBeingDestroyed()
    {
        base.OnBeingDestroyed();
        ExistingSandrelMainBehaviours.GetValueOrDefault(ArchetypeID)?.Remove(this);
    }
}
