namespace Game;

/// <summary>Damages mains that enter its trigger, and optionally those that stay inside.</summary>
public sealed class TriggerDamagerApplyState : FlatDamagerState, ITriggerStay
{
    [Serialized]
    private TriggerDetector _triggerDetector;

    /// <summary>Seconds between repeated hits on a collider that stays in this object's trigger; 0 for none.</summary>
    [Serialized]
    private float _againAfter;

    private readonly Dictionary<Collider, double> _lastDamageTime = [];

    public void TriggerStay(Contact contact)
    {
        if (_againAfter > 0 && _lastDamageTime.ContainsKey(contact.Other))
            DamageNow(contact.Other);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(
            _triggerDetector,
            (d, h) => d.onTriggerEnter += h,
            (d, h) => d.onTriggerEnter -= h,
            (TriggerDamagerApplyState s, Collider other) => s.DamageNow(other)
        );
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _lastDamageTime.Clear();
    }

    private void DamageNow(Collider other)
    {
        // Grazing a moving edge enters the trigger several times within a moment.
        if (_lastDamageTime.TryGetValue(other, out var last) && Time.Now < last + _againAfter)
            return;
        _lastDamageTime[other] = Time.Now;
        Damage.DealToOwner(other);
    }
}
