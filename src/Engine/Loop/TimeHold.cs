namespace Engine;

/// <summary>Stops the game's time while it is enabled. It leaves the time scale alone, so there is nothing to restore.</summary>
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
