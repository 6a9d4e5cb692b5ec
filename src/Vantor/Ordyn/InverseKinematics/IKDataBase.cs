/*
 * Holds the settings that an inverse-kinematics driver reads, and tells listeners when a value
 * that affects the solution changes. The setters for weights, angle limits, rotation, position and
 * look-at values compare old with new and hand the verdict to Set, which stores the value and
 * raises the events. The setters for the lerp switches and speeds only store, so listeners hear
 * nothing of them. Nothing is solved or clamped here: values are kept as given.
 */
namespace Vantor;

/// <summary>Weights, limits and targets for whatever drives a solver.</summary>
public class IKDataBase
{
    [Serialized]
    private bool _usePositionLerp;

    [Serialized]
    private float _positionLerpSpeed;

    [Serialized]
    private bool _useRotationLerp;

    [Serialized]
    private float _rotationLerpSpeed;

    [Serialized]
    private float _weight;

    [Serialized]
    private float _positionWeight;

    [Serialized]
    private float _rotationWeight;

    [Serialized]
    private float _verticalWeight;

    [Serialized]
    private float _horizontalWeight;

    [Serialized]
    private Vector2 _horizontalAngleLimits;

    [Serialized]
    private Vector2 _verticalAngleLimits;

    [Serialized]
    private Quaternion _rotation;

    [Serialized]
    private Vector3 _position;

    [Serialized]
    private Vector3 _lookAtPosition;

    [Serialized]
    private Vector3 _lookAtDirection;

    /// <summary>Raised after any change that affects the solution, following the value's own event.</summary>
    public event Action<IKDataBase>? onRequireRecalculate;
    public event Action<IKDataBase>? onWeightChanged;
    public event Action<IKDataBase>? onPositionWeightChanged;
    public event Action<IKDataBase>? onRotationWeightChanged;
    public event Action<IKDataBase>? onVerticalWeightChanged;
    public event Action<IKDataBase>? onHorizontalWeightChanged;
    public event Action<IKDataBase>? onRotationChanged;
    public event Action<IKDataBase>? onPositionChanged;
    public event Action<IKDataBase>? onLookAtPositionChanged;
    public event Action<IKDataBase>? onLookAtDirectionChanged;

    public bool UsePositionLerp
    {
        get => _usePositionLerp;
        set => _usePositionLerp = value;
    }

    public float PositionLerpSpeed
    {
        get => _positionLerpSpeed;
        set => _positionLerpSpeed = value;
    }

    public bool UseRotationLerp
    {
        get => _useRotationLerp;
        set => _useRotationLerp = value;
    }

    public float RotationLerpSpeed
    {
        get => _rotationLerpSpeed;
        set => _rotationLerpSpeed = value;
    }

    public float Weight
    {
        get => _weight;
        set => Set(ref _weight, value, Differ(_weight, value), onWeightChanged);
    }

    public float PositionWeight
    {
        get => _positionWeight;
        set => Set(ref _positionWeight, value, Differ(_positionWeight, value), onPositionWeightChanged);
    }

    public float RotationWeight
    {
        get => _rotationWeight;
        set => Set(ref _rotationWeight, value, Differ(_rotationWeight, value), onRotationWeightChanged);
    }

    public float VerticalWeight
    {
        get => _verticalWeight;
        set => Set(ref _verticalWeight, value, Differ(_verticalWeight, value), onVerticalWeightChanged);
    }

    public float HorizontalWeight
    {
        get => _horizontalWeight;
        set => Set(ref _horizontalWeight, value, Differ(_horizontalWeight, value), onHorizontalWeightChanged);
    }

    /// <summary>
    /// Has no event of its own, so a change shows up only as onRequireRecalculate.
    /// </summary>
    public Vector2 HorizontalAngleLimits
    {
        get => _horizontalAngleLimits;
        set => Set(ref _horizontalAngleLimits, value, !MathUtil.Near(_horizontalAngleLimits, value), null);
    }

    public Vector2 VerticalAngleLimits
    {
        get => _verticalAngleLimits;
        set => Set(ref _verticalAngleLimits, value, !MathUtil.Near(_verticalAngleLimits, value), null);
    }

    public Quaternion Rotation
    {
        get => _rotation;
        // The dot product of two unit quaternions is the cosine of half the angle between them, so
        // this limit ignores turns below about 0.16 degrees. A quaternion and its negation give -1
        // and count as a change, although they describe the same orientation.
        set => Set(ref _rotation, value, Quaternion.Dot(_rotation, value) <= 0.999999f, onRotationChanged);
    }

    public Vector3 Position
    {
        get => _position;
        set => Set(ref _position, value, !MathUtil.Near(_position, value), onPositionChanged);
    }

    public Vector3 LookAtPosition
    {
        get => _lookAtPosition;
        set => Set(ref _lookAtPosition, value, !MathUtil.Near(_lookAtPosition, value), onLookAtPositionChanged);
    }

    public Vector3 LookAtDirection
    {
        get => _lookAtDirection;
        set => Set(ref _lookAtDirection, value, !MathUtil.Near(_lookAtDirection, value), onLookAtDirectionChanged);
    }

    /// <summary>False if either value is NaN.</summary>
    private static bool Differ(float a, float b) => a < b || a > b;

    /// <summary>
    /// The caller works out isChange before the call, while the field still holds the old value.
    /// </summary>
    private void Set<T>(ref T field, T value, bool isChange, Action<IKDataBase>? changed)
    {
        // Stored even when the difference is too small to count, so the next comparison runs
        // against this value. A slow drift in such small steps moves the field without raising an
        // event.
        field = value;
        if (!isChange)
            return;
        // If a handler changes another property here, that property's events are raised before the
        // outer onRequireRecalculate.
        changed?.Invoke(this);
        onRequireRecalculate?.Invoke(this);
    }
}
