namespace Game;

/// <summary>Sorts the mains inside a trigger into quests and hostiles, each approved by a keyed query.</summary>
public sealed class MaelricAIJobDetection : MonoStateComponent
{
    [Serialized]
    private TriggerDetector _detector;

    /// <summary>The engine tag of quest colliders.</summary>
    [Serialized, TagName]
    private string _questGOTag = "";

    [Serialized]
    private VantDataSetGetter<OrdynListDataSet<IMainBehaviour>> _detectedQuests = new();

    [Serialized]
    private VantDataSetGetter<OrdynListDataSet<IMainBehaviour>> _detectedHostiles = new();

    [Serialized]
    private OrdynReturnEventField<IMainBehaviour, bool> _canDetectQuest = new();

    [Serialized]
    private OrdynReturnEventField<IMainBehaviour, bool> _canDetectHostile = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.SubscribeColliders(
            _detector,
            (s, other) => s.ListFor(other, out var owner)?.Add(owner),
            (s, other) => s.ListFor(other, out var owner)?.Remove(owner)
        );
    }

    /// <summary>
    /// The list that the collider's owner belongs in; null if there is no owner or the query rejects it.
    /// </summary>
    private OrdynListDataSet<IMainBehaviour>? ListFor(Collider other, out IMainBehaviour owner)
    {
        if (!other.GetFinalPointedColliderOwner(out owner!, out _))
            return null;
        var (query, list) =
            other.SceneObject.Tag == _questGOTag
                ? (_canDetectQuest, _detectedQuests)
                : (_canDetectHostile, _detectedHostiles);
        return query.Raise(Main, owner) ? list.GetDataSet(Main) : null;
    }
}
