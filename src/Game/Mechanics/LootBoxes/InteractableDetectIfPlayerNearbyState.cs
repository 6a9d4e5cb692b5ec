namespace Game;

/// <summary>Tracks whether the mind or its host is inside the loot box's trigger.</summary>
public sealed class InteractableDetectIfPlayerNearbyState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<LootBoxDataSet> _lootBoxData = new();

    private readonly List<Collider> _inside = [];
    private readonly Predicate<Collider> _hasLeft;

    public InteractableDetectIfPlayerNearbyState() =>
        _hasLeft = collider => !_lootBoxData.Data.Detector.IsTouching(collider);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.SubscribeColliders(
            _lootBoxData.GetDataSet(Main).Detector,
            (s, collider) => s.Add(collider),
            (s, collider) => s._inside.Remove(collider)
        );
        this.OnUpdate(s => s.Refresh());
    }

    private static bool IsPlayer(Collider collider) =>
        collider.GetComponent<IMainBehaviour>() is { } main
        && (main.ContainsTag("Occupied") || main.ContainsTag("ActualPlayer"));

    private void Add(Collider collider)
    {
        Log.Info("LootEntered" + collider, this);
        if (!_inside.Contains(collider))
            _inside.Add(collider);
    }

    /// <summary>Runs every frame, because a takeover changes tags and disables the mind's collider without a trigger event.</summary>
    private void Refresh()
    {
        _inside.RemoveAll(_hasLeft);
        _lootBoxData.Data.PlayerNearby = _inside.Exists(IsPlayer);
    }
}
