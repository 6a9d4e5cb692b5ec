/*
 * On enter, fetches its data sets, starts the mixer, and registers an update that runs until exit.
 * Each update turns the world velocity into the character's local space, optionally smooths it,
 * and stores it in the animated move data set. The mixer parameter is then derived from that
 * stored value, and the playback speed from the unsmoothed velocity. Subclasses can replace the
 * whole update or just the mapping to the parameter.
 */
namespace Vantor;

/// <summary>Plays a 2D move mixer and feeds it the character's local velocity.</summary>
public class OrdynMoveAnimation2DState : MonoStateComponent
{
    [Serialized]
    private bool _updateRelative2DParameters = true;

    [Serialized]
    private ConfiguredUpdateField _updateAnimation = new();

    /// <summary>The animation layer's index.</summary>
    [Serialized]
    private int _layer;

    [Serialized]
    private VantDataSetGetter<OrdynAnimatedCharacterDataSet> _animatedData = new();

    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementData = new();

    [Serialized]
    private VantDataSetGetter<OrdynAnimPlayDataSet> _animPlayData = new();

    [Serialized]
    private VantDataSetGetter<OrdynAnimatedMoveDataSet> _animatedMoveData = new();

    /// <summary>Alternates between twin states, so that consecutive entries crossfade.</summary>
    [Serialized]
    private bool _useSwap;

    /// <summary>
    /// Kept in a field so that exit unregisters the same delegate that enter registered.
    /// </summary>
    private readonly Action _onUpdateAnimation;

    public OrdynMoveAnimation2DState() => _onUpdateAnimation = OnUpdateAnimation;

    /// <summary>
    /// Selects the twin state for the next entry; flipped on each enter after playing.
    /// </summary>
    public virtual bool IsSwap { get; set; }

    public OrdynMovementDataSet MovementData => _movementData.Data;

    public OrdynAnimPlayDataSet Play => _animPlayData.Data;

    public OrdynAnimatedMoveDataSet AnimatedMove => _animatedMoveData.Data;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _animatedData.GetDataSet(Main);
        _movementData.GetDataSet(Main);
        _animPlayData.GetDataSet(Main);
        _animatedMoveData.GetDataSet(Main);
        Play.PlayData.PlayOnClipster(_layer, _animatedData.Data.Clipster, _useSwap, IsSwap);
        // Has to follow the play call, since the prime state is dereferenced without a null check.
        // The reset makes each entry begin at the start of the cycle.
        Play.PlayData.PrimeState!.NormalizedTime = 0;
        IsSwap = !IsSwap;
        // Feeds the mixer at once, so that it doesn't wait for the first registered update with an
        // old parameter.
        OnUpdateAnimation();
        _updateAnimation.RegisterUpdate(this, _onUpdateAnimation);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _updateAnimation.UnregisterUpdate(this, _onUpdateAnimation);
    }

    protected virtual void UpdateRelativeMoveAnimation()
    {
        var (figure, velocity) = (_animatedData.Data, MovementData.VelocityOutput);
        // Undoes the yaw only, so pitch and roll don't tilt the result: at a yaw of 90 degrees,
        // the velocity is turned by -90.
        var relative = Vector3.Transform(velocity, MathUtil.Euler(0, -figure.Clipster.Transform.EulerAngles.Y, 0));
        // Smoothing continues from the value in the data set, not from zero on each enter. A lerp
        // speed of 10 and a delta of 0.02 s cover a fifth of the way per update.
        if (AnimatedMove.UseAnimationLerp)
            relative = MathUtil.Slerp(
                AnimatedMove.AnimationRelativeVelocity,
                relative,
                Time.Delta * AnimatedMove.AnimationLerpSpeed
            );
        AnimatedMove.AnimationRelativeVelocity = relative;
        Play.PlayData.Vector2Parameter = DefineVector2Parameter();
        Play.PlayData.SetSpeedMultiplier(
            AnimatedMove.SpeedMultiplier(velocity.Length(), figure.AnimatorMotion.Velocity.Length())
        );
    }

    /// <summary>
    /// Reads the stored velocity, so the update must write that first.
    /// </summary>
    protected virtual Vector2 DefineVector2Parameter() =>
        new(AnimatedMove.AnimationRelativeVelocity.X, AnimatedMove.AnimationRelativeVelocity.Z);

    private void OnUpdateAnimation()
    {
        if (_updateRelative2DParameters)
            UpdateRelativeMoveAnimation();
    }
}
