/*
 * Runs an endless on and off cycle by setting CanCastLaser, which the base class reads at each
 * update. Entering the state or raising the enable channel restarts the cycle with the beams on,
 * and leaving it stops the cycle. Hits are passed on through the physical hit event, with sound
 * and feedback played here.
 */
using System.Collections;

namespace Game;

/// <summary>Beams that switch on and off, and electrocute the mains they hit.</summary>
public sealed class LaserObstacleCasting : LaserCastingState
{
    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    /// <summary>Restarts the cycle with the beams on.</summary>
    [Serialized]
    private EventSignalContainer? _enableLaserEvent;

    /// <summary>Raised when the player is hit.</summary>
    [Serialized]
    private EventSignalContainer? _electrocuteFeedbackEvent;

    [Serialized]
    public SceneObject? DisablePrefab;

    /// <summary>
    /// Unlike the drawn length of an open beam, the reach has no limit, so a distant obstacle is
    /// still hit and the line is drawn up to it.
    /// </summary>
    protected override float Range => float.PositiveInfinity;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(_enableLaserEvent, s => s.RestartCycle());
        // Needs the laser data that the base method has fetched.
        RestartCycle();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
    }

    protected override void Hit(IMainBehaviour target)
    {
        target.OfferDisable(DisablePrefab);
        _physicalHitEvent.Raise(new(null, Main, target, new() { SourcePoint = Transform.Position }));
        Laser.AudioSource.SafePlayOneShot(Laser.ElectrocuteSoundClip);
        if (target.SceneObject.Tag == "Player")
            _electrocuteFeedbackEvent?.Raise();
    }

    private void RestartCycle()
    {
        // Without this, the old cycle would keep running and both would switch the beams.
        StopAllRoutines();
        StartRoutine(Cycle());
    }

    /// <summary>
    /// With an on time of 2 s and an off time of 3 s, the beams are on from 0 to 2, off until 5,
    /// then on again.
    /// </summary>
    private IEnumerator Cycle()
    {
        while (true)
        {
            CanCastLaser = true;
            Laser.AudioSource.SafePlayOneShot(Laser.ElectricitySoundClip);
            yield return Yielders.Get(Laser.LaserIntervalTime);
            CanCastLaser = false;
            yield return Yielders.Get(Laser.LaserDisableIntervalTime);
        }
    }
}
