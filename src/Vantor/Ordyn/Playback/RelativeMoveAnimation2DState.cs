namespace Vantor;

/// <summary>
/// Feeds the character's local velocity to a 2D locomotion mixer, and can play turn-in-place while it is idle.
/// </summary>
public sealed class RelativeMoveAnimation2DState : MonoStateComponent
{
    private const double IdleSpeed = 0.01;

    /// <summary>Degrees of turn per update that give the idle mixer a parameter of 1.</summary>
    private const float IdleTurnUnit = 3;

    /// <summary>The group of the main's configured update handler.</summary>
    [Serialized]
    private GenericKey _updateKey;

    [Serialized]
    private VarField<RigidbodyCVK, Rigidbody> _mainRigidbody = new();

    [Serialized]
    private RelationVariableField<ClipsterLayerPlayerStateCVK, ClipsterLayerPlayerState> _clipsterPlayerState = new();

    [Serialized]
    private bool _useIdleRotate;

    /// <summary>A linear mixer, driven by how fast the idle target turns.</summary>
    [Serialized]
    private RelationVariableField<ClipsterPlayDataCVK, ClipsterPlayData> _idleRotatePlayData = new();

    [Serialized]
    private VarField<TransformCVK, Transform> _idleRotateTarget = new();

    [Serialized]
    private RelationVariableField<ClipsterPlayDataCVK, ClipsterPlayData> _locomotionPlayData = new();

    /// <summary>In world space.</summary>
    [Serialized]
    private RelationVariableField<Vector3CVK, Vector3> _currentVelocity = new();

    /// <summary>Its yaw defines forward.</summary>
    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _facingDefiner = new();

    /// <summary>Update without the idle turn.</summary>
    [Serialized]
    private bool _calculateExact;

    /// <summary>The mixer's second parameter is the vertical velocity instead of the forward one.</summary>
    [Serialized]
    private bool _useXY;

    /// <summary>Meters per second from which <see cref="UpdatePlaySpeed"/> speeds the animation up.</summary>
    [Serialized]
    private float _animSpeedUpThreshold = 4;

    [Serialized]
    private bool _stopAnimationOnExit;

    [Serialized]
    private bool _useLerp;

    /// <summary>Fraction of the remaining difference per second.</summary>
    [Serialized]
    private float _lerpSpeed = 10;

    private readonly Action _updateAnimation;
    private LinearMixerState? _idleRotateState;
    private Vector3 _relativeVelocity;
    private float _previousIdleYaw;
    private bool _isIdle;

    public RelativeMoveAnimation2DState() => _updateAnimation = UpdateAnimation;

    private ClipsterPlayData Locomotion => _locomotionPlayData.Value;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _currentVelocity.Get(VariableBlackboard);
        _facingDefiner.Get(VariableBlackboard);
        _mainRigidbody.Get(VariableBlackboard);
        _clipsterPlayerState.Get(VariableBlackboard);
        _locomotionPlayData.Get(VariableBlackboard);
        if (_useIdleRotate)
        {
            _idleRotateTarget.Get(VariableBlackboard);
            _idleRotatePlayData.Get(VariableBlackboard);
        }
        _clipsterPlayerState.Value.Play(Locomotion, false, false);
        UpdateAnimation();
        RegisterConfiguredUpdate(_updateKey.ID, new UpdateArgs("RelativeMoveAnimation"), _updateAnimation);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        UnregisterConfiguredUpdate(_updateKey.ID, _updateAnimation);
        if (_stopAnimationOnExit)
            Locomotion.Stop();
    }

    public void UpdateAnimation()
    {
        var velocity = NewRelativeVelocityByTransform();
        _relativeVelocity = _useLerp ? MathUtil.Slerp(_relativeVelocity, velocity, Time.Delta * _lerpSpeed) : velocity;
        if (_useIdleRotate && !_calculateExact)
            UpdateIdleTurn();
        Locomotion.Vector2Parameter = new(_relativeVelocity.X, _useXY ? _relativeVelocity.Y : _relativeVelocity.Z);
    }

    /// <summary>Ignores the pitch and roll of the facing transform.</summary>
    public Vector3 NewRelativeVelocityByTransform() =>
        Vector3.Transform(_currentVelocity.Value, MathUtil.Euler(0, -_facingDefiner.Value.EulerAngles.Y, 0));

    public Vector3 NewRelativeVelocityByRigidbody() =>
        Vector3.Transform(_currentVelocity.Value, Quaternion.Inverse(_mainRigidbody.Value!.Rotation));

    public void UpdatePlaySpeed()
    {
        if (_relativeVelocity.Length() is var speed && speed >= _animSpeedUpThreshold)
            Locomotion.SetSpeedMultiplier(speed / _animSpeedUpThreshold);
    }

    private void UpdateIdleTurn()
    {
        var player = _clipsterPlayerState.Value;
        if (_relativeVelocity.Length() >= IdleSpeed)
        {
            if (_isIdle)
                player.Play(Locomotion, false, false);
            _isIdle = false;
            return;
        }
        var yaw = _idleRotateTarget.Value!.EulerAngles.Y;
        if (!_isIdle)
        {
            player.Play(_idleRotatePlayData.Value, false, false);
            (_idleRotateState, _previousIdleYaw, _isIdle) = (player.CurrentPrimeState as LinearMixerState, yaw, true);
        }
        _idleRotateState?.Parameter = MathUtil.DeltaAngle(_previousIdleYaw, yaw) / IdleTurnUnit;
        _previousIdleYaw = yaw;
    }
}
