/*
 * Gives conditions a paired Begin and End, with separate hooks for a live main, for an actor and
 * for either case. Begin caches what it learned about the main, and End picks its hooks from those
 * cached results, so the hooks stay paired even if the main dies in between. Evaluate returns true
 * unless overridden.
 */
namespace Vantor;

/// <summary>A condition defined in code.</summary>
public abstract class DirezizCondition : IContinuousCondition
{
    private IMainBehaviour? _main;
    private IActor? _actor;
    private bool _hasMain;

    public IMainBehaviour Main => _main!;

    /// <summary>The main as an actor, or null if it is not one.</summary>
    public IActor Actor => _actor!;

    public void Begin(IMainBehaviour? main)
    {
        _main = main;
        _actor = main as IActor;
        _hasMain = Alive(main);
        if (_hasMain)
            BeginForAnyMain();
        if (_actor is not null)
            BeginForActor();
        BeginForAny();
    }

    public void End()
    {
        if (_hasMain)
            EndForAnyMain();
        if (_actor is not null)
            EndForActor();
        EndForAny();
    }

    public virtual bool Evaluate() => true;

    protected virtual void EndForActor() { }

    protected virtual void EndForAny() { }

    protected virtual void EndForAnyMain() { }

    protected virtual void BeginForAnyMain() { }

    protected virtual void BeginForActor() { }

    protected virtual void BeginForAny() { }
}
