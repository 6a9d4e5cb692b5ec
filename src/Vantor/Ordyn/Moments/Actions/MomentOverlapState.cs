namespace Vantor;

/// <summary>Base of moment actions on the mains inside a volume. A main counts once for each of its colliders.</summary>
public abstract class MomentOverlapState : BaseOrdynMomentActionState
{
    /// <summary>The main on whose behalf the state acts.</summary>
    [Serialized]
    private VantAddressField _owner;

    /// <summary>The most colliders that one query reports.</summary>
    [Serialized]
    private int _bufferAmount = 100;

    [Serialized]
    private LayerMask _overlapLayer;

    [Serialized]
    private OrdynEventField<MainToMainInteractionArgs> _interactionEvent = new();

    [Serialized]
    private List<GenericKey> _mustNotExistOnTargetTag = [];

    [Serialized]
    private List<GenericKey> _mustExistTagsOnTarget = [];

    /// <summary>An empty list matches no target.</summary>
    [Serialized]
    private List<GenericKey> _anyExistTagsOnTarget = [];

    protected virtual bool SparesOwner => true;

    protected override void OnMomentAction()
    {
        base.OnMomentAction();
        if (_owner.GetAddressMain(Main) is not { } owner)
            return;
        // Rented for this loop only: a hit may exit this state and enter it again.
        var colliders = VArrayPool<Collider>.Get(_bufferAmount);
        foreach (var collider in colliders.AsSpan(0, Overlap(owner, colliders, _overlapLayer)))
            if (
                collider.GetFinalPointedColliderOwner(out var target, out _)
                && (target != owner || !SparesOwner)
                && target.PassesTags(_anyExistTagsOnTarget, _mustNotExistOnTargetTag, _mustExistTagsOnTarget)
            )
                Affect(owner, target);
        Array.Clear(colliders);
        VArrayPool<Collider>.Return(colliders);
    }

    /// <summary>Fills the buffer and returns the count.</summary>
    protected abstract int Overlap(IMainBehaviour owner, Span<Collider> colliders, LayerMask layers);

    /// <summary>Raises the interaction event.</summary>
    protected virtual void Affect(IMainBehaviour owner, IMainBehaviour target) =>
        _interactionEvent.Raise(Main, new(Main, owner, target, new() { SourcePoint = Transform.Position }));
}
