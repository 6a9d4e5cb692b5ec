namespace Vantor;

/// <summary>Tells how fast a figure's animations want to carry it. It moves nothing itself.</summary>
public sealed class AnimatorMotion : Component, IAnimatorRebindNotifier
{
    /// <summary>The one on its own object when left out.</summary>
    [Serialized]
    private Animator? animator;

    public event Action? onAnimatorRebind;

    /// <summary>After each frame's animation.</summary>
    public event Action<AnimatorMotion>? onAnimatorMove;

    public Animator Animator => animator!;

    public Vector3 Velocity { get; private set; }

    public Vector3 AngularVelocity { get; private set; }

    public void Rebind()
    {
        Animator.Rebind();
        onAnimatorRebind?.Invoke();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        animator ??= GetComponent<Animator>();
        if (animator is null)
            Log.Error($"{Name} has no animator whose motion to tell.", this);
        else
            animator.RootMoved += Take;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (animator is not null)
            animator.RootMoved -= Take;
    }

    private void Take()
    {
        (Velocity, AngularVelocity) = (Animator.Velocity, Animator.AngularVelocity);
        onAnimatorMove?.Invoke(this);
    }
}

public sealed class AnimatorMotionCVK : CustomVariableKey<AnimatorMotion>;

public sealed class AnimatorMotionVBO : GenericSingularVBO<AnimatorMotionCVK, AnimatorMotion>;
