namespace Game;

/// <summary>Burns the mains that stay in a flame's trigger, its owner included.</summary>
public sealed class FlameThrowerDamage : Component, ITriggerStay
{
    [Serialized]
    private bool _addMainTagOnHit;

    [Serialized]
    private GenericKey? _mainTagToAdd;

    [Serialized]
    private MainToMainEventSignalContainer _hitEvent;

    /// <summary>Seconds between two burns, shared by all mains in the flame.</summary>
    [Serialized]
    public float DamageInterval;

    private double _nextBurnTime;

    public IMainBehaviour? Applier { get; set; }

    public IMainBehaviour? Owner { get; set; }

    public bool IsFiring { get; set; }

    public void TriggerStay(Contact contact)
    {
        if (!IsFiring || contact.Other.GetComponent<IMainBehaviour>() is not { } target)
            return;
        if (Time.Now > _nextBurnTime)
        {
            _nextBurnTime = Time.Now + DamageInterval;
            _hitEvent.Raise(new(Applier, Owner, target, default));
        }
        if (_addMainTagOnHit && _mainTagToAdd is not null)
            target.ModifyFlagTag(_mainTagToAdd.ID, true);
    }
}
