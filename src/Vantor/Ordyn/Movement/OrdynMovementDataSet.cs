namespace Vantor;

/// <summary>A character's desired movement and its ground state. Minds and abilities write the desired values; movers read them.</summary>
public class OrdynMovementDataSet : MBDataSet
{
    [Serialized]
    private Vector3 _desiredMoveVelocity;

    [Serialized]
    private bool _canMove = true;

    [Serialized]
    private bool _canRotate = true;

    /// <summary>Where the character stands and faces.</summary>
    [Serialized]
    private Transform _moveTransform;

    [Serialized]
    private Transform? _facingTransform;

    /// <summary>The body that movement states accelerate.</summary>
    [Serialized]
    private Rigidbody _rigidbody;

    [Serialized]
    private Vector3 _desiredGravity = new(0, -9.81f, 0);

    [Serialized]
    private Vector3 _currentPhysicsVelocity;

    [Serialized]
    private Vector3 _desiredLookDirection;

    [Serialized]
    private Quaternion _desiredLookRotation;

    [Serialized]
    private bool _isGrounded;

    [Serialized]
    private bool _isOnWalkableGround;

    [Serialized]
    private Vector3 _groundNormal;

    [Serialized]
    private Rigidbody? _groundRigidbody;

    [Serialized]
    private Collider? _groundCollider;

    [Serialized]
    private Vector3 _groundHitPoint;

    [Serialized]
    private Vector3 _velocityOutput;

    public event Action<IMainBehaviour, bool, bool>? onIsGroundedChanged;

    public event Action<IMainBehaviour, bool, bool>? onIsOnWalkableGroundChanged;

    /// <summary>World space, in meters per second.</summary>
    public Vector3 DesiredMoveVelocity
    {
        get => _desiredMoveVelocity;
        set => _desiredMoveVelocity = value;
    }

    public bool CanMove
    {
        get => _canMove;
        set => _canMove = value;
    }

    /// <summary>Whether the body may rotate toward the desired look rotation.</summary>
    public bool CanRotate
    {
        get => _canRotate;
        set => _canRotate = value;
    }

    /// <summary>The root that moves.</summary>
    public Transform MoveTransform => _moveTransform;

    /// <summary>Its forward is where the character looks.</summary>
    public Transform? FacingTransform
    {
        get => _facingTransform;
        set => _facingTransform = value;
    }

    public Rigidbody Rigidbody => _rigidbody;

    public Vector3 DesiredGravity
    {
        get => _desiredGravity;
        set => _desiredGravity = value;
    }

    /// <summary>As measured on the body.</summary>
    public Vector3 CurrentPhysicsVelocity
    {
        get => _currentPhysicsVelocity;
        set => _currentPhysicsVelocity = value;
    }

    public Vector3 DesiredLookDirection
    {
        get => _desiredLookDirection;
        set => _desiredLookDirection = value;
    }

    /// <summary>All components are zero until it is first set.</summary>
    public Quaternion DesiredLookRotation
    {
        get => _desiredLookRotation;
        set => _desiredLookRotation = value;
    }

    public bool IsGrounded
    {
        get => _isGrounded;
        set => Change(ref _isGrounded, value, onIsGroundedChanged);
    }

    public bool IsOnWalkableGround
    {
        get => _isOnWalkableGround;
        set => Change(ref _isOnWalkableGround, value, onIsOnWalkableGroundChanged);
    }

    public Vector3 GroundNormal
    {
        get => _groundNormal;
        set => _groundNormal = value;
    }

    public Rigidbody? GroundRigidbody
    {
        get => _groundRigidbody;
        set => _groundRigidbody = value;
    }

    public Collider? GroundCollider
    {
        get => _groundCollider;
        set => _groundCollider = value;
    }

    public Vector3 GroundHitPoint
    {
        get => _groundHitPoint;
        set => _groundHitPoint = value;
    }

    /// <summary>The final velocity produced by the movement.</summary>
    public Vector3 VelocityOutput
    {
        get => _velocityOutput;
        set => _velocityOutput = value;
    }
}
