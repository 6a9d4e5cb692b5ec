namespace Game;

/// <summary>A stun that finishes by itself.</summary>
public sealed class ElectrocuteDisableState : StunnedDisableState
{
    /// <summary>Seconds; with 0 it lasts until it is cancelled.</summary>
    [Serialized]
    private float _autoStopDelay;

    protected override void OnDisableBegin()
    {
        base.OnDisableBegin();
        FinishAfter(_autoStopDelay);
    }
}
