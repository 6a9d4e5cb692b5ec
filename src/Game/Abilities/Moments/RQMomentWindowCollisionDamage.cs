namespace Game;

/// <summary>While a window is open, every new contact of the owner with a suitable main is a hit.</summary>
public sealed class RQMomentWindowCollisionDamage : BaseOrdynMomentWindowEffectState
{
    /// <summary>The main whose object carries the <see cref="CollisionDetector"/>.</summary>
    [Serialized]
    private VantAddressField _ownerAddress;

    [Serialized]
    private OrdynEventField<MainToMainInteractionArgs> _physicalHitEvent = new();

    [Serialized]
    private List<GenericKey> _mustNotExistOnTargetTag = [];

    [Serialized]
    private List<GenericKey> _mustExistTagsOnTarget = [];

    /// <summary>An empty list matches no target.</summary>
    [Serialized]
    private List<GenericKey> _anyExistTagsOnTarget = [];

    private Subscription? _contacts;

    private IMainBehaviour? Owner => _ownerAddress.GetAddressMain(Main);

    protected override void OnBeginStartFX() =>
        _contacts = this.Subscribe(
            Owner?.GetComponent<CollisionDetector>(),
            (d, h) => d.onAnyCollisionEnter += h,
            (d, h) => d.onAnyCollisionEnter -= h,
            (RQMomentWindowCollisionDamage s, Contact contact) => s.OnContact(contact.Other)
        );

    protected override void OnFinalizeCurrentFX() => _contacts?.Release();

    private void OnContact(Collider other)
    {
        if (
            other.GetFinalPointedColliderOwner(out var target, out _)
            && target != Owner
            && target.PassesTags(_anyExistTagsOnTarget, _mustNotExistOnTargetTag, _mustExistTagsOnTarget)
        )
            _physicalHitEvent.Raise(Main, new(Main, Owner, target, new() { SourcePoint = Transform.Position }));
    }
}
