/*
 * Runs a routine that aims one ray per step of the fan, casts them as a batch, waits, and then
 * turns the hits into mesh vertices and a list of colliders. The ray, hit, vertex and triangle
 * arrays are shared by these steps and sized together in SetViewAngle, which must run before the
 * routine starts. The rays follow the object's yaw but stay horizontal. Disabling stops the
 * routine, and enabling the object again starts a new one.
 */
using System.Collections;

namespace Drevno.Components;

/// <summary>Casts a horizontal fan of rays, reports what they hit, and shows the visible area as a mesh.</summary>
public sealed class LineOfSightCaster : Component
{
    [Serialized]
    private float viewRadius = 5;

    /// <summary>The fan's width in degrees, fixed at the start.</summary>
    [Serialized]
    private float viewAngle = 120;

    [Serialized]
    private LayerMask layerMask;

    /// <summary>Rays per degree.</summary>
    [Serialized]
    private float meshResolution = 0.5f;

    [Serialized]
    private bool updateEveryFrame = true;

    /// <summary>Seconds between casts when not casting every frame; the results lag by one interval.</summary>
    [Serialized]
    private float updateInterval = 0.1f;

    [Serialized]
    private bool debugLogHit;

    private Ray[] raycastCommands = [];
    private RaycastHit[] raycastHits = [];
    private Vector3[] vertices = [];
    private int[] triangles = [];
    private Mesh? mesh;
    private Routine? _updates;
    /// <summary>
    /// Set when the arrays are replaced; the next processing pass then only clears it and leaves
    /// the mesh and the collider list as they were.
    /// </summary>
    private bool viewAngleChanged;

    public bool IsHitting => HittingColliders.Count > 0;

    /// <summary>The distinct colliders in sight, from left to right. The list is reused.</summary>
    public List<Collider> HittingColliders { get; } = [];

    /// <summary>Called after each cast that hit something.</summary>
    public Action<List<Collider>>? OnRaycastHitColliders { get; set; }

    public float ViewRadius
    {
        get => viewRadius;
        set => viewRadius = value;
    }

    public float ViewAngle => viewAngle;

    protected override void WhenStarted()
    {
        this.GetOrAddComponent<MeshRenderer>().Mesh = mesh = new Mesh { Name = "LineOfSight-" + Name };
        SetViewAngle(viewAngle);
        _updates = StartRoutine(UpdateSight());
    }

    protected override void WhenEnabled()
    {
        // Before WhenStarted has created the mesh, enabling starts nothing, because WhenStarted
        // starts the routine itself; without the check two routines could run at once.
        if (mesh is not null)
            _updates = StartRoutine(UpdateSight());
    }

    protected override void WhenDisabled() => StopRoutine(_updates);

    protected override void WhenDestroyed()
    {
        Destroy(mesh);
        base.WhenDestroyed();
    }

    private void SetViewAngle(float angle)
    {
        // With the defaults, 0.5 rays per degree over 120 degrees give 60 rays, 61 vertices and 59
        // triangles.
        var stepCount = Math.Max(0, (int)MathF.Round(meshResolution * angle));
        (viewAngle, viewAngleChanged) = (angle, true);
        raycastCommands = new Ray[stepCount];
        raycastHits = new RaycastHit[stepCount];
        // Vertex 0 stays at the local origin as the tip of the fan, so ray i owns vertex i + 1.
        vertices = new Vector3[stepCount + 1];
        // The first triangle is 2, 0, 1 and the next 3, 0, 2; fewer than two rays give none.
        triangles =
        [
            .. Enumerable.Range(2, Math.Max(0, stepCount - 1)).SelectMany(vertex => new[] { vertex, 0, vertex - 1 }),
        ];
    }

    private IEnumerator UpdateSight()
    {
        // Both settings are read once, so a change to them takes effect only when the routine is
        // started again.
        var (isEveryFrame, wait) = (
            updateEveryFrame,
            updateEveryFrame ? Wait.EndOfFrame : Wait.Seconds(updateInterval)
        );
        while (true)
        {
            CalculatePoints();
            yield return wait;
            ProcessRaycastHits();
            if (isEveryFrame)
                yield return null;
        }
    }

    private void CalculatePoints()
    {
        var (origin, leftEdge) = (Transform.Position, Transform.EulerAngles.Y - viewAngle / 2);
        for (var i = 0; i < raycastCommands.Length; i++)
        {
            // At yaw 0, 60 rays over 120 degrees run from -60 to 58 in steps of 2. Sine goes to X
            // and cosine to Z, so angle 0 points along Z.
            var (sin, cos) = MathF.SinCos((leftEdge + viewAngle / raycastCommands.Length * i) * MathUtil.Deg2Rad);
            raycastCommands[i] = new Ray(origin, new Vector3(sin, 0, cos));
        }
        Physics.RaycastMany(raycastCommands, raycastHits, viewRadius, layerMask);
    }

    private void ProcessRaycastHits()
    {
        if (viewAngleChanged)
        {
            viewAngleChanged = false;
            return;
        }
        var meshChanged = false;
        HittingColliders.Clear();
        for (var i = 0; i < raycastHits.Length; i++)
        {
            // ReadRay also collects the collider, so it must run for each ray, even if the vertex
            // turns out to be unchanged.
            var vertex = Transform.InverseTransformPoint(ReadRay(i));
            if (MathUtil.Near(vertex, vertices[i + 1]))
                continue;
            vertices[i + 1] = vertex;
            meshChanged = true;
        }
        if (meshChanged)
            mesh!.Set(vertices, triangles);
        if (IsHitting && OnRaycastHitColliders is not null)
            Boundary.Run(this, static caster => caster.OnRaycastHitColliders!(caster.HittingColliders));
    }

    /// <summary>Records the ray's hit, and returns where the ray ends.</summary>
    private Vector3 ReadRay(int index)
    {
        var hit = raycastHits[index];
        // A ray without a living collider ends at the full view radius.
        if (!Alive(hit.Collider))
            return Transform.Position + raycastCommands[index].Direction * viewRadius;
        HittingColliders.AddIfNotExists(hit.Collider);
        if (debugLogHit)
            Log.Info($"Hits to : {hit.Collider} point : {hit.Point}", this);
        return hit.Point;
    }
}
