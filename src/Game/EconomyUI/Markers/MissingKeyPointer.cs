namespace Game;

/// <summary>Points at the nearest key that the player still needs for a gate.</summary>
public sealed class MissingKeyPointer : OffScreenPointer
{
    [Serialized]
    private RQMain _gate;

    protected override void FindTarget(IMainBehaviour mind)
    {
        var collected = RQMainGroups.LevelFlow.GetDataSet<CollectedDataSet>().CollectedGateKeys;
        foreach (var key in _gate.GetDataSet<LockedGateDataSet>().RequiredKeysToOpen)
            if (!collected.Contains(key))
                Consider(key.Transform.Position);
    }
}
