namespace Game;

/// <summary>Hurts what enters its trigger, and may go on to hurt what stays there.</summary>
public sealed class TriggerDamagerApplyState : FlatDamagerState, ITriggerStay
{
    [Serialized]
    private TriggerDetector _triggerDetector;

    /// <summary>Seconds after which it hurts again what is still in the trigger of its own object; 0 for never.</summary>
    [Serialized]
    private float _againAfter;

    private readonly Dictionary<Collider, double> _lastDamageTime = [];
    private readonly Action<Collider> _damaged;

    public TriggerDamagerApplyState() => _damaged = DamageNow;

    public void TriggerStay(Contact contact)
    {
        if (_againAfter > 0 && _lastDamageTime.ContainsKey(contact.Other))
            DamageNow(contact.Other);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _triggerDetector.onTriggerEnter += _damaged;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _triggerDetector.onTriggerEnter -= _damaged;
        _lastDamageTime.Clear();
    }

    private void DamageNow(Collider met)
    {
        // Grazing a moving edge enters the trigger several times within a moment.
        if (_lastDamageTime.TryGetValue(met, out var last) && Time.Now < last + _againAfter)
            return;
        _lastDamageTime[met] = Time.Now;
        Damage.DealToOwner(met);
    }
}
