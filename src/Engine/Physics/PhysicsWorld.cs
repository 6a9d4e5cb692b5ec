using Jitter2;
using Jitter2.Collision;

namespace Engine;

/// <summary>Owns the simulation and keeps it in sync with the transforms.</summary>
internal static class PhysicsWorld
{
    public const float Thinnest = 0.0005f;
    private const int Substeps = 2;

    public static readonly List<PhysicsPart> Changed = [];
    public static readonly List<Rigidbody> Bodies = [];
    public static readonly List<Collider> Triggers = [];
    public static readonly List<Rigidbody> MassDirty = [];
    public static readonly List<Joint> LooseJoints = [];

    /// <summary>A scratch list for hierarchy traversals; empty between them.</summary>
    public static readonly List<PhysicsPart> Parts = [];

    private static readonly HashSet<(Collider, Collider)> Ignored = [];
    public static readonly Vector3 EarthGravity = new(0, -9.81f, 0);
    private static World? _simulation;
    private static Vector3 _gravity = EarthGravity;
    private static int _writePass;
    private static float _stepLength;
    private static bool _haveFiltersChanged;

    static PhysicsWorld()
    {
        Reset();
        Runtime.OnReset(Reset);
    }

    /// <summary>
    /// True while poses are copied from the simulation to the transforms; these changes are not synced back.
    /// </summary>
    public static bool IsWritingTransforms { get; private set; }

    public static World Simulation => _simulation ??= Create();

    public static Vector3 Gravity
    {
        get => _gravity;
        set
        {
            value = MathUtil.Finite(value, _gravity);
            if (_gravity == value)
                return;
            _gravity = value;
            if (_simulation is null)
                return;
            _simulation.Gravity = _gravity;
            WakeAll();
        }
    }

    /// <summary>Applies all object and setting changes since the last call.</summary>
    public static void Sync()
    {
        if (Changed.Count == 0 && MassDirty.Count == 0 && LooseJoints.Count == 0)
            return;
        foreach (var part in Changed)
            if (part is Rigidbody { Pending: not PoseChange.None } body)
                body.Follow();
        foreach (var part in Changed)
            if (part is Collider { Pending: not PoseChange.None } collider)
                collider.Follow();
        Changed.Clear();
        foreach (var body in MassDirty)
            body.UpdateMass();
        MassDirty.Clear();
        foreach (var joint in LooseJoints)
            joint.Connect();
        LooseJoints.Clear();
    }

    /// <summary>Moves every transform to its uninterpolated pose, for the step's callbacks.</summary>
    public static void BeginStep() => WriteTransforms(1);

    /// <summary>Advances the simulation by one step and gathers contacts.</summary>
    public static void Step(float seconds)
    {
        Sync();
        if (_simulation is null)
            return;
        if (seconds != _stepLength)
            foreach (var body in Bodies)
                body.ApplySettings();
        _stepLength = seconds;
        if (_haveFiltersChanged)
            Contacts.EndIgnored();
        _haveFiltersChanged = false;
        foreach (var body in Bodies)
            body.BeginStep(seconds);
        _simulation.Step(seconds, multiThread: false);
        foreach (var body in Bodies)
            body.EndStep();
        WriteTransforms(1);
        Contacts.Gather();
    }

    /// <summary>Moves interpolated bodies' transforms between their last two poses.</summary>
    public static void Interpolate() => WriteTransforms((float)(Time.Accumulator / Time.FixedDelta));

    public static bool Meet(Collider a, Collider b)
    {
        if (a is Collider2D != b is Collider2D || !Layers.AreColliding(a.SceneObject.Layer, b.SceneObject.Layer))
            return false;
        if (a.HasIgnoredColliders && b.HasIgnoredColliders && Ignored.Contains((a, b)))
            return false;
        return !(
            a.Owner is { Joints.Count: > 0 } bodyA && b.Owner is { Joints.Count: > 0 } bodyB && AreJoined(bodyA, bodyB)
        );
    }

    public static void IgnoreLayers(int a, int b, bool ignore)
    {
        if (AreLayersIgnored(a, b) == ignore)
            return;
        Layers.SetColliding(a, b, !ignore);
        _haveFiltersChanged = true;
        WakeAll();
    }

    public static bool AreLayersIgnored(int a, int b) => !Layers.AreColliding(a, b);

    public static void Ignore(Collider a, Collider b, bool ignore)
    {
        if (Ignored.Contains((a, b)) == ignore)
            return;
        if (ignore)
        {
            Ignored.Add((a, b));
            Ignored.Add((b, a));
            a.HasIgnoredColliders = b.HasIgnoredColliders = true;
        }
        else
        {
            Ignored.Remove((a, b));
            Ignored.Remove((b, a));
        }
        FilterChanged(a);
        FilterChanged(b);
    }

    /// <summary>Must be called when a collider begins or ceases to ignore others.</summary>
    public static void FilterChanged(Collider collider)
    {
        _haveFiltersChanged = true;
        collider.Shape?.RigidBody.SetActivationState(true);
    }

    /// <summary>Must be called when bodies are joined, because joined bodies ignore each other.</summary>
    public static void JointsChanged() => _haveFiltersChanged = true;

    public static void ForgetIgnored(Collider collider) =>
        Ignored.RemoveWhere(pair => pair.Item1 == collider || pair.Item2 == collider);

    private static void WakeAll()
    {
        foreach (var body in Bodies)
            body.Body?.SetActivationState(true);
    }

    private static bool AreJoined(Rigidbody a, Rigidbody b)
    {
        foreach (var joint in a.Joints)
            if (joint.Keeps(a, b))
                return true;
        return false;
    }

    private static void WriteTransforms(float fraction)
    {
        if (Bodies.Count == 0)
            return;
        // Otherwise the simulated pose would overwrite pending changes to a transform.
        Sync();
        _writePass++;
        IsWritingTransforms = true;
        foreach (var body in Bodies)
            body.Show(fraction, _writePass);
        IsWritingTransforms = false;
    }

    private static World Create()
    {
        var world = new World
        {
            Gravity = _gravity,
            SubstepCount = Substeps,
            SolveMode = SolveMode.Deterministic,
            BroadPhaseFilter = new CollidingPairs(),
        };
        // Contacts finds trigger overlaps itself. A character's sensor would add a pair for everything around it.
        world.DynamicTree.Filter = static (a, b) =>
            !((ColliderShape)a).IsTrigger && !((ColliderShape)b).IsTrigger && World.DefaultDynamicTreeFilter(a, b);
        return world;
    }

    private static void Reset()
    {
        Changed.Clear();
        Bodies.Clear();
        Triggers.Clear();
        MassDirty.Clear();
        LooseJoints.Clear();
        Ignored.Clear();
        _gravity = EarthGravity;
        _simulation?.Dispose();
        _simulation = null;
    }

    /// <summary>A broad-phase filter that passes only pairs that can collide.</summary>
    private sealed class CollidingPairs : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB) =>
            Meet(((ColliderShape)proxyA).Collider, ((ColliderShape)proxyB).Collider);
    }
}
