namespace Engine;

/// <summary>
/// A solver that adjusts bones after animation and the after-frame calls. Each <see cref="Grounder"/> runs first, then
/// the others in the order in which they were enabled.
/// </summary>
public abstract class IK : Component
{
    private static readonly List<IK> Solvers = [];

    /// <summary>The changes of all solvers in order, since several solvers may move the same bone.</summary>
    private static readonly List<(Transform Bone, Pose Before, Pose After)> Moved = [];

    [Serialized]
    private float _weight = 1;

    private AnimationPlayer? _player;

    static IK() => Runtime.OnReset(Moved.Clear);

    /// <summary>From 0, the animated pose, to 1, the solved one.</summary>
    public float Weight
    {
        get => _weight;
        set => _weight = Math.Clamp(MathUtil.Finite(value, _weight), 0, 1);
    }

    /// <summary>True while the character's animation is disabled and its ragdoll controls it.</summary>
    private protected bool IsLimp => _player is { Enabled: false };

    private protected virtual bool SolvesWhileLimp => false;

    private protected virtual bool SolvesFirst => false;

    private protected float AnimationSpeed => _player?.Speed ?? 1;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _player = GetComponentInParent<AnimationPlayer>();
        Solvers.Insert(SolvesFirst ? 0 : Solvers.Count, this);
    }

    protected override void WhenDisabled()
    {
        Solvers.Remove(this);
        base.WhenDisabled();
    }

    /// <summary>Runs before animation, so that corrections don't accumulate on bones that no clip moves.</summary>
    internal static void UndoAll()
    {
        // Bones that something else has moved since the solve are skipped.
        for (var i = Moved.Count - 1; i >= 0; i--)
            if (Moved[i] is var (bone, before, after) && Alive(bone) && Pose.Of(bone) == after)
                bone.SetLocalPose(before);
        Moved.Clear();
    }

    internal static void SolveAll()
    {
        for (var i = 0; i < Solvers.Count; i++)
            Boundary.Run(Solvers[i], static solver => solver.Run());
    }

    private protected abstract void Solve();

    /// <summary>Call before moving a bone.</summary>
    private protected void Record(Transform bone) => Moved.Add((bone, Pose.Of(bone), default));

    private protected void SolveLimb(Limb limb, Vector3 target, Vector3 bendDirection)
    {
        Record(limb.Upper);
        Record(limb.Lower);
        Record(limb.End);
        limb.Reach(target, bendDirection);
    }

    private void Run()
    {
        if (_weight <= 0 || (IsLimp && !SolvesWhileLimp))
            return;
        var first = Moved.Count;
        Solve();
        for (var i = first; i < Moved.Count; i++)
            Moved[i] = Moved[i] with { After = Pose.Of(Moved[i].Bone) };
    }
}
