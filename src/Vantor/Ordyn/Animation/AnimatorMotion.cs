/*
 * Relays an animator's root motion to listeners. Creation finds the animator and subscribes to it,
 * each root movement copies both velocities before listeners are called, and destruction
 * unsubscribes.
 */
namespace Vantor;

/// <summary>Exposes an animator's root-motion velocity without applying it.</summary>
public sealed class AnimatorMotion : Component, IAnimatorRebindNotifier
{
    /// <summary>Defaults to the animator on this object.</summary>
    [Serialized]
    private Animator? animator;

    public event Action? onAnimatorRebind;

    /// <summary>Raised after each frame's animation update.</summary>
    public event Action<AnimatorMotion>? onAnimatorMove;

    public Animator Animator => animator!;

    public Vector3 Velocity { get; private set; }

    public Vector3 AngularVelocity { get; private set; }

    public void Rebind()
    {
        // The animator rebinds before the event goes out, so handlers that look up bones run
        // against the new bindings.
        Animator.Rebind();
        onAnimatorRebind?.Invoke();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // An assigned animator takes precedence over the lookup. With neither, only the error is
        // logged: nothing is subscribed and both velocities stay zero.
        animator ??= GetComponent<Animator>();
        if (animator is null)
            Log.Error($"{Name} has no animator to read root motion from.", this);
        else
            animator.RootMoved += OnRootMoved;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (animator is not null)
            animator.RootMoved -= OnRootMoved;
    }

    private void OnRootMoved()
    {
        (Velocity, AngularVelocity) = (Animator.Velocity, Animator.AngularVelocity);
        // Raised after both velocities are stored, so a handler can read this frame's values from
        // the argument.
        onAnimatorMove?.Invoke(this);
    }
}

public sealed class AnimatorMotionCVK : CustomVariableKey<AnimatorMotion>;

public sealed class AnimatorMotionVBO : GenericSingularVBO<AnimatorMotionCVK, AnimatorMotion>;
