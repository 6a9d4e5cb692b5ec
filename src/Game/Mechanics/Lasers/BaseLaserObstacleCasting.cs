namespace Game;

/// <summary>Harmless beams that report the mains they hit.</summary>
public class BaseLaserObstacleCasting : LaserCastingState
{
    /// <summary>Raised from the obstacle with the main that was hit.</summary>
    [Serialized]
    private OrdynEventField<IMainBehaviour> _onLaserHit = new();

    /// <summary>When false, the beams never switch on.</summary>
    [Serialized]
    private bool _enabledAtEnter;

    protected override float Range => OpenLength;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        CanCastLaser |= _enabledAtEnter;
    }

    protected sealed override void Hit(IMainBehaviour target)
    {
        OnLaserHitMain(target);
        _onLaserHit.Raise(Main, target);
    }

    protected virtual void OnLaserHitMain(IMainBehaviour main) { }
}
