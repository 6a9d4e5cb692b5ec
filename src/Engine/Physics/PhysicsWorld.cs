using Jitter2;
using Jitter2.Collision;

namespace Engine;

/// <summary>Holds the simulation and keeps it and the transforms in step.</summary>
internal static class PhysicsWorld
{
    public const float Thinnest = 0.0005f;
    private const int Substeps = 2;

    public static readonly List<PhysicsPart> Changed = [];
    public static readonly List<Rigidbody> Bodies = [];
    public static readonly List<Collider> Triggers = [];
    public static readonly List<Rigidbody> Unbalanced = [];
    public static readonly List<Joint> LooseJoints = [];

    /// <summary>For walks through a tree; empty between them.</summary>
    public static readonly List<PhysicsPart> Parts = [];

    private static readonly HashSet<(Collider, Collider)> Ignored = [];
    public static readonly Vector3 EarthGravity = new(0, -9.81f, 0);
    private static World? _simulation;
    private static Vector3 _gravity = EarthGravity;
    private static int _round;
    private static float _stepLength;

    static PhysicsWorld()
    {
        Reset();
        Runtime.OnReset(Reset);
    }

    /// <summary>True while poses go from the simulation to the transforms; such changes are no writes.</summary>
    public static bool IsShowing { get; private set; }

    public static World Simulation => _simulation ??= Create();

    public static Vector3 Gravity
    {
        get => _gravity;
        set
        {
            _gravity = MathUtil.Finite(value, _gravity);
            if (_simulation is not null)
                _simulation.Gravity = _gravity;
        }
    }

    /// <summary>Carries out all changes of objects and settings since the last call.</summary>
    public static void Sync()
    {
        if (Changed.Count == 0 && Unbalanced.Count == 0 && LooseJoints.Count == 0)
            return;
        foreach (var part in Changed)
            if (part is Rigidbody { Pending: not PoseChange.None } body)
                body.Follow();
        foreach (var part in Changed)
            if (part is Collider { Pending: not PoseChange.None } collider)
                collider.Follow();
        Changed.Clear();
        foreach (var body in Unbalanced)
            body.Balance();
        Unbalanced.Clear();
        foreach (var joint in LooseJoints)
            joint.Fasten();
        LooseJoints.Clear();
    }

    /// <summary>Shows every body where it truly is, for the callbacks of a step.</summary>
    public static void BeginStep() => Show(1);

    /// <summary>Moves all bodies by one step and finds out what touches what.</summary>
    public static void Step(float seconds)
    {
        Sync();
        if (_simulation is null)
            return;
        if (seconds != _stepLength)
            foreach (var body in Bodies)
                body.ApplySettings();
        _stepLength = seconds;
        foreach (var body in Bodies)
            body.BeginStep(seconds);
        _simulation.Step(seconds, multiThread: false);
        foreach (var body in Bodies)
            body.EndStep();
        Show(1);
        Contacts.Gather();
    }

    /// <summary>Shows interpolated bodies between their last two poses.</summary>
    public static void ShowBetweenSteps() => Show((float)(Time.Accumulator / Time.FixedDelta));

    public static bool Meet(Collider a, Collider b)
    {
        if (a is Collider2D != b is Collider2D || !Layers.AreColliding(a.SceneObject.Layer, b.SceneObject.Layer))
            return false;
        if (a.IgnoresSome && b.IgnoresSome && Ignored.Contains((a, b)))
            return false;
        return !(
            a.Owner is { Joints.Count: > 0 } bodyA && b.Owner is { Joints.Count: > 0 } bodyB && AreJoined(bodyA, bodyB)
        );
    }

    public static void IgnoreLayers(int a, int b, bool ignore)
    {
        Layers.SetColliding(a, b, !ignore);
        foreach (var body in Bodies)
            body.Body?.ClearContactCache();
    }

    public static bool AreLayersIgnored(int a, int b) => !Layers.AreColliding(a, b);

    public static void Ignore(Collider a, Collider b, bool ignore)
    {
        if (ignore)
        {
            Ignored.Add((a, b));
            Ignored.Add((b, a));
            a.IgnoresSome = b.IgnoresSome = true;
        }
        else
        {
            Ignored.Remove((a, b));
            Ignored.Remove((b, a));
        }
        a.Shape?.RigidBody.ClearContactCache();
    }

    public static void ForgetIgnored(Collider collider) =>
        Ignored.RemoveWhere(pair => pair.Item1 == collider || pair.Item2 == collider);

    private static bool AreJoined(Rigidbody a, Rigidbody b)
    {
        foreach (var joint in a.Joints)
            if (joint.Keeps(a, b))
                return true;
        return false;
    }

    private static void Show(float share)
    {
        if (Bodies.Count == 0)
            return;
        // Else the shown pose would cover what was written to a transform since.
        Sync();
        _round++;
        IsShowing = true;
        foreach (var body in Bodies)
            body.Show(share, _round);
        IsShowing = false;
    }

    private static World Create() =>
        new()
        {
            Gravity = _gravity,
            SubstepCount = Substeps,
            SolveMode = SolveMode.Deterministic,
            BroadPhaseFilter = new SolidPairs(),
        };

    private static void Reset()
    {
        Changed.Clear();
        Bodies.Clear();
        Triggers.Clear();
        Unbalanced.Clear();
        LooseJoints.Clear();
        Ignored.Clear();
        _gravity = EarthGravity;
        _simulation?.Dispose();
        _simulation = null;
    }

    /// <summary>Lets the simulation see only pairs that can push each other.</summary>
    private sealed class SolidPairs : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
        {
            var (a, b) = (((ColliderShape)proxyA).Collider, ((ColliderShape)proxyB).Collider);
            return !a.IsTrigger && !b.IsTrigger && Meet(a, b);
        }
    }
}
