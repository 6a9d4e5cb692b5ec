/*
 * After each frame, DrawFieldOfView makes one box query to learn whether an obstacle is in reach,
 * then either keeps the mesh it has or runs Sweep and BuildMesh. Sweep turns ray ends into local
 * outline points in _vertexList, with extra ones at obstacle edges, and BuildMesh joins them into
 * a triangle fan. The fields _origin, _castsRays and _toLocal must be set before ViewCast and
 * AddOutlinePoint read them. The mesh exists only between BeginIfNot and StopIfNot, and its
 * presence is the running state.
 */
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>A flat view cone that stops at obstacles. It casts a fan of rays after every frame and builds a mesh from their ends.</summary>
public sealed class VisualFieldOfView : Component
{
    /// <summary>
    /// One slot is enough to learn whether anything is there. It is emptied after each query, so no
    /// collider is held on to.
    /// </summary>
    private static readonly Collider[] AnyCollider = new Collider[1];

    [Serialized]
    private bool _beginAtStart = true;

    /// <summary>When off, no ray is cast and the cone has its full radius.</summary>
    [Serialized]
    private bool _fullDetectionEnabled = true;

    /// <summary>Fills <see cref="DetectedObstacleColliders"/>.</summary>
    [Serialized]
    private bool _keepHashSetOfObstacles;

    [Serialized]
    private float _viewRadius = 10;

    /// <summary>The full opening in degrees.</summary>
    [Serialized]
    private float _viewAngle = 60;

    [Serialized]
    private LayerMask _obstacleMask;

    /// <summary>Rays per degree.</summary>
    [Serialized]
    private float _meshResolution = 0.4f;

    /// <summary>Bisection steps that locate the edge of an obstacle between two rays.</summary>
    [Serialized]
    private int _edgeResolveIterations = 3;

    /// <summary>Neighboring hits whose distances differ by more than this have an edge between them.</summary>
    [Serialized]
    private float _edgeDstThreshold = 0.1f;

    /// <summary>Pushes the outline forward, so that it ends inside walls and leaves no gap.</summary>
    [Serialized]
    private float _maskCutawayDst = 0.1f;

    [Serialized]
    private MeshRenderer _viewMeshFilter;

    /// <summary>Suspends the sweep and its event.</summary>
    [Serialized]
    public bool DisableDraw;

    private readonly List<Vector3> _vertexList = [];
    /// <summary>
    /// Only grows. Fan indices depend on nothing but their position, so a smaller mesh uses a
    /// prefix of the list.
    /// </summary>
    private readonly List<int> _triangleList = [];
    private readonly Action _draw;
    private Mesh? _viewMesh;
    private Vector3 _origin;
    private Matrix4x4 _toLocal;
    private bool _castsRays;

    /// <summary>The parameters of the current mesh while it is an unobstructed cone; otherwise null.</summary>
    private (float Radius, float Angle, Vector3 Up, Vector3 Scale)? _clearCone;

    public VisualFieldOfView() => _draw = DrawFieldOfView;

    public event Action? onDetectionUpdate;

    public bool IsRunning => _viewMesh is not null;

    /// <summary>The colliders hit by the last sweep.</summary>
    public HashSet<Collider> DetectedObstacleColliders { get; } = [];

    public bool FullDetectionEnabled
    {
        get => _fullDetectionEnabled;
        set => _fullDetectionEnabled = value;
    }

    public float ViewRadius
    {
        get => _viewRadius;
        set => _viewRadius = value;
    }

    public float ViewAngle
    {
        get => _viewAngle;
        set => _viewAngle = value;
    }

    public LayerMask ObstacleMask
    {
        get => _obstacleMask;
        set => _obstacleMask = value;
    }

    public bool KeepHashSetOfObstacles
    {
        get => _keepHashSetOfObstacles;
        set
        {
            _keepHashSetOfObstacles = value;
            if (!value)
                DetectedObstacleColliders.Clear();
        }
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (_beginAtStart)
            BeginIfNot();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        StopIfNot();
    }

    public void BeginIfNot()
    {
        if (IsRunning)
            return;
        _viewMeshFilter.Mesh = _viewMesh = new Mesh { Name = "View Mesh" };
        // The new mesh is empty, so an earlier clear cone must not pass for current.
        _clearCone = null;
        StaticUpdater.onLateUpdate += _draw;
    }

    public void StopIfNot()
    {
        if (!IsRunning)
            return;
        StaticUpdater.onLateUpdate -= _draw;
        DetectedObstacleColliders.Clear();
        Destroy(_viewMesh);
        _viewMesh = null;
    }

    /// <summary>
    /// A local angle is added to the object's yaw: at a yaw of 90, local 0 points to +X.
    /// </summary>
    public Vector3 DirFromAngle(float angleInDegrees, bool angleIsGlobal) =>
        Heading.ToDirection(angleIsGlobal ? angleInDegrees : angleInDegrees + Transform.EulerAngles.Y);

    private void DrawFieldOfView()
    {
        if (DisableDraw || _viewMesh is not { } mesh)
            return;
        DetectedObstacleColliders.Clear();
        _origin = Transform.Position;
        var heading = Transform.EulerAngles.Y;
        _castsRays = _fullDetectionEnabled && IsAnyObstacleInReach(heading);
        // Obstacles may move, so a blocked view is rebuilt every frame, a clear cone only when it
        // is no longer current.
        if (_castsRays || !IsClearConeCurrent())
        {
            Sweep(heading);
            BuildMesh(mesh);
            _clearCone = _castsRays ? null : (_viewRadius, _viewAngle, Transform.Up, Transform.LossyScale);
        }
        onDetectionUpdate?.Invoke();
    }

    /// <summary>A single box query around the cone avoids all raycasts when no obstacle is near.</summary>
    private bool IsAnyObstacleInReach(float heading)
    {
        // The box is turned to the heading and encloses the cone. With radius 10 and angle 60 it
        // reaches 5 to each side and from 0 to 10 ahead; at 240 it reaches 10 to each side and
        // from 5 behind to 10 ahead.
        var (sin, cos) = MathF.SinCos(Math.Clamp(_viewAngle, 0, 360) / 2 * MathUtil.Deg2Rad);
        var back = Math.Min(cos, 0);
        var half = new Vector3(cos > 0 ? sin : 1, 0, (1 - back) / 2) * _viewRadius;
        var center = _origin + Heading.ToDirection(heading) * ((1 + back) / 2 * _viewRadius);
        var count = Physics.OverlapBox(center, half, MathUtil.Euler(0, heading, 0), AnyCollider, _obstacleMask);
        Array.Clear(AnyCollider);
        return count > 0;
    }

    /// <summary>
    /// Vertices are local, so an upright object can move and turn under the same mesh. A tilted one
    /// cannot: the cone stays level in the world, and turning changes its local shape, so it never
    /// counts as current.
    /// </summary>
    private bool IsClearConeCurrent() =>
        _clearCone is var (radius, angle, up, scale)
        && (radius, angle) == (_viewRadius, _viewAngle)
        && MathUtil.Near(up, Vector3.UnitY)
        && MathUtil.Near(up, Transform.Up)
        && MathUtil.Near(scale, Transform.LossyScale);

    private void Sweep(float heading)
    {
        Matrix4x4.Invert(Transform.ToWorld, out _toLocal);
        _vertexList.Clear();
        _vertexList.Add(Vector3.Zero);
        // An angle of 60 at 0.4 rays per degree gives 24 steps of 2.5 degrees and 25 rays, one on
        // each border. With no step, the mesh is left empty.
        var stepCount = (int)MathF.Round(_viewAngle * _meshResolution);
        if (stepCount <= 0)
            return;
        var previous = default(ViewCastInfo);
        for (var i = 0; i <= stepCount; i++)
        {
            var cast = ViewCast(heading - _viewAngle / 2 + _viewAngle / stepCount * i);
            // Edge points go in before the current one, which keeps the outline in order of angle.
            if (i > 0 && !IsSameSurface(previous, cast))
                AddEdge(previous, cast);
            AddOutlinePoint(cast.Point);
            previous = cast;
        }
    }

    private ViewCastInfo ViewCast(float globalAngle)
    {
        var direction = Heading.ToDirection(globalAngle);
        // A miss counts as a point at full radius. The same path serves the clear cone, for which
        // no ray is cast.
        if (!_castsRays || !Physics.Raycast(_origin, direction, out var hit, _viewRadius, _obstacleMask))
            return new ViewCastInfo(false, _origin + direction * _viewRadius, _viewRadius, globalAngle);
        if (_keepHashSetOfObstacles)
            DetectedObstacleColliders.Add(hit.Collider!);
        return new ViewCastInfo(true, hit.Point, hit.Distance, globalAngle);
    }

    private bool IsSameSurface(in ViewCastInfo a, in ViewCastInfo b) =>
        a.Hit == b.Hit && MathF.Abs(a.Dst - b.Dst) <= _edgeDstThreshold;

    /// <summary>Adds the last point that the bisection found on each side of the edge.</summary>
    private void AddEdge(in ViewCastInfo min, in ViewCastInfo max)
    {
        // Each middle ray is compared with the lower one. Three steps narrow a gap of 2.5 degrees
        // to about 0.31. A side that no step landed on stays null, as Sweep adds that side's own
        // ray anyway.
        var (low, high) = (min.Angle, max.Angle);
        Vector3? before = null;
        Vector3? after = null;
        for (var i = 0; i < _edgeResolveIterations; i++)
        {
            var cast = ViewCast((low + high) / 2);
            if (IsSameSurface(min, cast))
                (low, before) = (cast.Angle, cast.Point);
            else
                (high, after) = (cast.Angle, cast.Point);
        }
        if (before is not null)
            AddOutlinePoint(before.Value);
        if (after is not null)
            AddOutlinePoint(after.Value);
    }

    /// <summary>
    /// The shift comes after the change to local space, so it follows the object's Z axis and
    /// scale.
    /// </summary>
    private void AddOutlinePoint(Vector3 point) =>
        _vertexList.Add(Vector3.Transform(point, _toLocal).AddZ(_maskCutawayDst));

    private void BuildMesh(Mesh mesh)
    {
        // The shared corner plus 25 outline points make 24 triangles.
        var triangleCount = Math.Max(_vertexList.Count - 2, 0);
        for (var k = _triangleList.Count / 3; k < triangleCount; k++)
            _triangleList.AddRange(0, k + 1, k + 2);
        // The spans are taken after the list has grown, since adding could replace the array
        // behind them.
        mesh.Set(
            CollectionsMarshal.AsSpan(_vertexList),
            CollectionsMarshal.AsSpan(_triangleList)[..(triangleCount * 3)]
        );
    }

    /// <summary>
    /// Point is in world space, Angle in global degrees, and Dst equals the view radius on a miss.
    /// </summary>
    private readonly record struct ViewCastInfo(bool Hit, Vector3 Point, float Dst, float Angle);
}
