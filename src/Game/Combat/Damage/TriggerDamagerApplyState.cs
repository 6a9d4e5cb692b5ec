namespace Game;

/// <summary>Hurts what enters its trigger.</summary>
public sealed class TriggerDamagerApplyState : FlatDamagerState
{
    [Serialized]
    private TriggerDetector _triggerDetector;

    private readonly Action<Collider> _hurt;

    public TriggerDamagerApplyState() => _hurt = HurtOwnerOf;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _triggerDetector.onTriggerEnter += _hurt;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _triggerDetector.onTriggerEnter -= _hurt;
    }
}
