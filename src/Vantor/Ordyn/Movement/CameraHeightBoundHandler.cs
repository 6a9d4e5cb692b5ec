namespace Vantor;

/// <summary>Builds four invisible walls around what a downward-looking camera sees, so that bodies can't leave the screen.</summary>
public sealed class CameraHeightBoundHandler : Component, IFrameTick
{
    private const float WallHeight = 5;
    private const float Immovable = 9999;

    /// <summary>World height of the plane on which the view is measured.</summary>
    [Serialized]
    private float _height;

    [Serialized, LayerName]
    private string _layer = "Default";

    /// <summary>Scales the walls.</summary>
    [Serialized]
    private float _colliderFactor = 1.2f;

    /// <summary>Moves the walls outward.</summary>
    [Serialized]
    private float _extraSize;

    [Serialized]
    private Camera _camera;

    /// <summary>The walls move with the follow target and turn with the camera.</summary>
    [Serialized]
    private bool _parentedSelfMovement;

    [Serialized]
    private Transform? _followTarget;

    private BoxCollider? _rightCollider;
    private BoxCollider _leftCollider;
    private BoxCollider _topCollider;
    private BoxCollider _bottomCollider;
    private Rigidbody? _parentRigidbody;

    public Transform? FollowTarget
    {
        get => _followTarget;
        set => _followTarget = value;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_parentedSelfMovement)
            CreateColliderParent();
        else
            UpdateBounds();
        Enabled = _parentedSelfMovement;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        RemoveColliderParent();
    }

    void IFrameTick.FrameTick() => UpdateParentFollow();

    public void CreateColliders()
    {
        _rightCollider = CreateWall("RightCollider");
        _leftCollider = CreateWall("LeftCollider");
        _topCollider = CreateWall("TopCollider");
        _bottomCollider = CreateWall("BottomCollider");
    }

    public void CreateColliderParent()
    {
        UpdateBounds();
        var body = _parentRigidbody = new SceneObject("CameraBoundParent").AddComponent<Rigidbody>();
        (body.Mass, body.UseGravity, body.Damping, body.AngularDamping) = (Immovable, false, Immovable, Immovable);
        foreach (var wall in (BoxCollider[])[_bottomCollider, _topCollider, _rightCollider!, _leftCollider])
            wall.Transform.SetParent(body.Transform);
    }

    public void RemoveColliderParent() => Destroy(_parentRigidbody?.SceneObject);

    public void UpdateParentFollow()
    {
        if (!Alive(_parentRigidbody) || !Alive(_followTarget))
            return;
        _parentRigidbody.MovePosition(_followTarget.Position);
        _parentRigidbody.MoveRotation(MathUtil.LookRotation(_camera.Transform.Forward with { Y = 0 }));
    }

    /// <summary>Fits the walls to the view. Their lengths assume a camera that is aligned with the world axes.</summary>
    public void UpdateBounds()
    {
        if (!Alive(_rightCollider))
            CreateColliders();
        var (nearLeft, farLeft, farRight, nearRight) = (Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0));
        var right = _camera.Transform.Right;
        Place(_rightCollider!, farRight, nearRight, right, (farRight - nearRight).Z);
        Place(_leftCollider, farLeft, nearLeft, -right, (farLeft - nearLeft).Z);
        Place(_topCollider, farLeft, farRight, Vector3.UnitZ, (farRight - farLeft).X);
        Place(_bottomCollider, nearLeft, nearRight, -Vector3.UnitZ, (nearRight - nearLeft).X);
    }

    /// <summary>Where the ray meets a horizontal plane; for a level ray, the point of the plane below its origin.</summary>
    public static Vector3 GetPointAtHeight(Ray ray, float height) =>
        ray.Direction.Y == 0 ? ray.Origin with { Y = height } : ray.At((ray.Origin.Y - height) / -ray.Direction.Y);

    private Vector3 Corner(float x, float y) =>
        GetPointAtHeight(_camera.ScreenPointToRay(new Vector2(x, y) * Screen.Size), _height);

    private BoxCollider CreateWall(string name) =>
        new SceneObject(name) { Layer = Layers.Named(_layer) }.AddComponent<BoxCollider>();

    private void Place(BoxCollider wall, Vector3 from, Vector3 to, Vector3 outward, float length)
    {
        var position = (from + to) / 2 + outward * (_colliderFactor / 2 + _extraSize);
        wall.Transform.SetPositionAndRotation(position, MathUtil.LookRotation(to - from));
        wall.Size = new Vector3(1, WallHeight, length) * _colliderFactor;
    }
}
