namespace Game;

/// <summary>A flat view cone whose mesh stops at obstacles, with one ray per angular step.</summary>
public abstract class RayFanCone : Component
{
    [Serialized]
    public float viewRadius;

    /// <summary>The full opening in degrees; change it through <see cref="SetViewAngle"/>.</summary>
    [Serialized]
    public float viewAngle;

    [Serialized]
    public LayerMask targetMask;

    [Serialized]
    public LayerMask obstacleMask;

    /// <summary>Rays per degree.</summary>
    [Serialized]
    public float meshResolution;

    [Serialized]
    public bool debugLogHit;

    public readonly List<Transform> visibleTargets = [];

    private Mesh? _viewMesh;
    private Ray[] _rays = [];
    private RaycastHit[] _hits = [];
    private Vector3[] _vertices = [];
    private int[] _triangles = [];
    private bool _viewAngleChanged;

    /// <summary>Whether an obstacle ray hit in the last pass.</summary>
    public bool IsHitting => HittingColliders.Count > 0;

    public List<Collider> HittingColliders { get; } = [];

    public Action<List<Collider>>? OnRaycastHitColliders { get; set; }

    /// <summary>For cones that stop searching once they have a target.</summary>
    protected bool FindsTargets { get; set; }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _viewMesh = new Mesh { Name = "LineOfSight-" + Name };
        if (TryGetComponent<MeshRenderer>(out var renderer))
            renderer.Mesh = _viewMesh;
        FindsTargets = true;
        SetViewAngle(viewAngle);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Destroy(_viewMesh);
    }

    public void SetViewAngle(float angle)
    {
        viewAngle = angle;
        var stepCount = Math.Max((int)MathF.Round(angle * meshResolution), 0);
        (_rays, _hits) = (new Ray[stepCount], new RaycastHit[stepCount]);
        _vertices = new Vector3[stepCount + 1];
        _triangles = new int[_vertices.Length * 3];
        for (var b = 2; b < _vertices.Length; b++)
            (_triangles[3 * b], _triangles[3 * b + 2]) = (b, b - 1);
        _viewAngleChanged = true;
    }

    public Vector3 DirFromAngle(float angleInDegrees, bool angleIsGlobal) =>
        Heading.ToDirection(angleIsGlobal ? angleInDegrees : angleInDegrees + Transform.EulerAngles.Y);

    /// <summary>Resumes the search for a target after a delay in seconds.</summary>
    public void FindTargetsWithDelayM(float delay) => StartRoutine(FindTargetsWithDelay(delay));

    /// <summary>Casts the obstacle rays and returns them, for the subclass to look for targets along.</summary>
    protected ReadOnlySpan<Ray> CastObstacleRays()
    {
        var (origin, first) = (Transform.Position, Transform.EulerAngles.Y - viewAngle / 2);
        for (var i = 0; i < _rays.Length; i++)
            _rays[i] = new Ray(origin, Heading.ToDirection(first + viewAngle / _rays.Length * i));
        Physics.RaycastMany(_rays, _hits, viewRadius, obstacleMask);
        return _rays;
    }

    /// <summary>The first collider along the ray, and the transform of its body or else its own.</summary>
    protected (Collider Collider, Transform Transform)? FindTarget(Ray ray) =>
        Physics.Raycast(ray.Origin, ray.Direction, out var hit, viewRadius, targetMask)
            ? (hit.Collider!, hit.Root!)
            : null;

    /// <summary>
    /// Builds the mesh from the last obstacle rays. Skipped once after the angle changes, since they may be stale.
    /// </summary>
    protected void ProcessRaycastHits()
    {
        if (_viewAngleChanged)
        {
            _viewAngleChanged = false;
            return;
        }
        HittingColliders.Clear();
        var meshChanged = false;
        for (var i = 0; i < _hits.Length; i++)
        {
            var vertex = Transform.InverseTransformPoint(RecordRayEnd(i));
            meshChanged |= !MathUtil.Near(vertex, _vertices[i + 1]);
            _vertices[i + 1] = vertex;
        }
        if (IsHitting)
            OnRaycastHitColliders?.Invoke(HittingColliders);
        if (meshChanged)
            _viewMesh?.Set(_vertices, _triangles);
    }

    private Vector3 RecordRayEnd(int index)
    {
        if (_hits[index] is not { Collider: { } collider, Point: var point })
            return Transform.Position + _rays[index].Direction * viewRadius;
        if (!HittingColliders.Contains(collider))
            HittingColliders.Add(collider);
        if (debugLogHit)
            Log.Info($"Hits to : {collider} point : {point}", this);
        return point;
    }

    private System.Collections.IEnumerator FindTargetsWithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        FindsTargets = true;
    }
}
