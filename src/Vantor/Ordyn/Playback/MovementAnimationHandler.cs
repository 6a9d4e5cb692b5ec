namespace Vantor;

/// <summary>Drives the parameter and the speed of a linear locomotion mixer from a movement speed. Ranges run from X to Y.</summary>
public sealed class MovementAnimationHandler
{
    private const float Smoothing = 10;

    [Serialized]
    private AnimationPlayer _clipsterComponent;

    [Serialized]
    private LinearMixerTransition _moveLocomotion = new();

    /// <summary>The movement speeds that map to the parameter range.</summary>
    [Serialized]
    private Vector2 _locomotionParameterHandlingRange;

    [Serialized]
    private Vector2 _locomotionParameterRange;

    /// <summary>The movement speeds that map to the animation speed range.</summary>
    [Serialized]
    private Vector2 _animationSpeedHandlingRange;

    [Serialized]
    private Vector2 _animationSpeedRange;

    private LinearMixerState? _moveLocomotionState;
    private float _currentAnimationSpeed;
    private float _currentParameter;

    public void Play() => _moveLocomotionState = _clipsterComponent.Play(_moveLocomotion) as LinearMixerState;

    public void UpdateAnimation(float moveMagnitude)
    {
        if (_moveLocomotionState is null)
            Play();
        _currentAnimationSpeed = Approach(
            _currentAnimationSpeed,
            moveMagnitude,
            _animationSpeedHandlingRange,
            _animationSpeedRange
        );
        _currentParameter = Approach(
            _currentParameter,
            moveMagnitude,
            _locomotionParameterHandlingRange,
            _locomotionParameterRange
        );
        _moveLocomotionState?.Speed = _currentAnimationSpeed;
        _moveLocomotionState?.Parameter = _currentParameter;
    }

    private static float Approach(float current, float input, Vector2 from, Vector2 to) =>
        MathUtil.Lerp(
            current,
            MathUtil.Lerp(to.X, to.Y, MathUtil.InverseLerp(from.X, from.Y, input)),
            Time.Delta * Smoothing
        );
}
