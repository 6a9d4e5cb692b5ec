namespace Engine;

/// <summary>Pauses game time while enabled. It doesn't change the time scale, so there is nothing to restore.</summary>
public sealed class TimeHold : Component
{
    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Time.HoldCount++;
    }

    protected override void WhenDisabled()
    {
        Time.HoldCount--;
        base.WhenDisabled();
    }
}
