namespace Game;

/// <summary>Leaves its user under physics control for a duration.</summary>
public sealed class CannonFlyingDisableState : GenericDisableState
{
    /// <summary>Seconds; with 0 or less only a cancellation ends it.</summary>
    [Serialized]
    public float DisableDuration;

    private double _endTime;

    protected override void OnDisableBegin()
    {
        _endTime = Time.Now + DisableDuration;
        if (DisableDuration > 0)
            this.OnStaticUpdate(s => s.Tick());
    }

    protected override void OnDisableEnd() { }

    private void Tick()
    {
        if (Time.Now < _endTime)
            return;
        Main.StopIfNot();
        AbilityData.CheckoutAbilityFinished();
    }
}
