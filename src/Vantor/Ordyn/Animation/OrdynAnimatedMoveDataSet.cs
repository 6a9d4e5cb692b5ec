namespace Vantor;

/// <summary>How a move animation follows the character's velocity.</summary>
public sealed class OrdynAnimatedMoveDataSet : MBDataSet
{
    [Serialized]
    private float _animSpeed = 1;

    [Serialized]
    private AnimationCurve _animSpeedCurve = AnimationCurve.Linear(0, 0, 1, 1);

    /// <summary>Lower bound of the ratio of movement speed to root-motion speed.</summary>
    [Serialized]
    private float _animSpeedHandlingStartingMagnitudeComparison = 1;

    /// <summary>Playback speed at a ratio of 1.</summary>
    [Serialized]
    private float _minAnimSpeed = 1;

    /// <summary>Playback speed at a ratio of 2 and above.</summary>
    [Serialized]
    private float _maxAnimSpeed = 2;

    [Serialized]
    private bool _useAnimationLerp;

    [Serialized]
    private float _animationLerpSpeed = 10;

    public float AnimSpeed
    {
        get => _animSpeed;
        set => _animSpeed = value;
    }

    public AnimationCurve AnimSpeedCurve => _animSpeedCurve;

    public bool UseAnimationLerp
    {
        get => _useAnimationLerp;
        set => _useAnimationLerp = value;
    }

    public float AnimationLerpSpeed
    {
        get => _animationLerpSpeed;
        set => _animationLerpSpeed = value;
    }

    /// <summary>The smoothed velocity in the character's own frame.</summary>
    public Vector3 AnimationRelativeVelocity { get; set; }

    /// <summary>The playback speed at which the feet keep up with the ground.</summary>
    public float SpeedMultiplier(float moveSpeed, float rootMotionSpeed)
    {
        var ratio = rootMotionSpeed > 0 ? moveSpeed / rootMotionSpeed : 0;
        return MathUtil.Lerp(
            _minAnimSpeed,
            _maxAnimSpeed,
            Math.Max(ratio, _animSpeedHandlingStartingMagnitudeComparison) - 1
        );
    }
}
