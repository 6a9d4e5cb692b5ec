namespace Engine;

/// <summary>A solver that adjusts bones after animation and the after-frame calls, in the order in which solvers were enabled.</summary>
public abstract class IK : Component
{
    private static readonly List<IK> Solvers = [];

    [Serialized]
    private float _weight = 1;

    private readonly List<(Transform Bone, Pose Before, Pose After)> _moved = [];
    private AnimationPlayer? _player;

    /// <summary>From 0, the animated pose, to 1, the solved one.</summary>
    public float Weight
    {
        get => _weight;
        set => _weight = Math.Clamp(MathUtil.Finite(value, _weight), 0, 1);
    }

    /// <summary>A character whose animation is disabled is controlled by its ragdoll.</summary>
    private protected bool IsLimp => _player is { Enabled: false };

    private protected virtual bool SolvesWhileLimp => false;

    private protected float AnimationSpeed => _player?.Speed ?? 1;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _player = GetComponentInParent<AnimationPlayer>();
        Solvers.Add(this);
    }

    protected override void WhenDisabled()
    {
        Solvers.Remove(this);
        Undo();
        base.WhenDisabled();
    }

    /// <summary>Runs before animation, so that corrections don't accumulate on bones that no clip moves.</summary>
    internal static void UndoAll()
    {
        for (var i = Solvers.Count - 1; i >= 0; i--)
            Solvers[i].Undo();
    }

    internal static void SolveAll()
    {
        for (var i = 0; i < Solvers.Count; i++)
            Boundary.Run(Solvers[i], static solver => solver.Run());
    }

    private protected abstract void Solve();

    /// <summary>Call before moving a bone.</summary>
    private protected void Record(Transform bone) => _moved.Add((bone, Pose.Of(bone), default));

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
        Solve();
        for (var i = 0; i < _moved.Count; i++)
            _moved[i] = _moved[i] with { After = Pose.Of(_moved[i].Bone) };
    }

    /// <summary>Skips bones that something else has moved since the solve.</summary>
    private void Undo()
    {
        for (var i = _moved.Count - 1; i >= 0; i--)
            if (_moved[i] is var (bone, before, after) && Alive(bone) && Pose.Of(bone) == after)
                bone.SetLocalPose(before);
        _moved.Clear();
    }
}
