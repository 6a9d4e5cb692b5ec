/*
 * Gives condition components their life cycle: Begin stores the main in a ConditionRun, Evaluate
 * records each result there, and End runs the closing hooks. Subclasses override the hooks and
 * OnEvaluate.
 */
namespace Vantor;

/// <summary>A condition component. It can be used by one main at a time.</summary>
public abstract class MonoCondition : Component, IContinuousCondition
{
    /// <summary>Negates the result.</summary>
    [Serialized]
    private bool _not;

    private ConditionRun _run;

    public IMainBehaviour? Main => _run.Main;

    public IActor? Actor => _run.Actor;

    public IVariableBlackboard? VariableBlackboard => Actor?.VariableBlackboard;

    /// <summary>Null until the first evaluation.</summary>
    public bool? LatestEvaluation => _run.LatestEvaluation;

    public virtual string Description => "";

    /// <summary>
    /// The main is stored first so that the hooks can read it. They run from special to general,
    /// and BeginForAny runs even without a main.
    /// </summary>
    public virtual void Begin(IMainBehaviour? main)
    {
        _run.Begin(main);
        if (_run.HasMain)
            BeginForAnyMain();
        if (_run.IsActor)
            BeginForActor();
        BeginForAny();
    }

    /// <summary>
    /// Chooses its hooks by the main of the last Begin, which stays stored afterwards.
    /// </summary>
    public virtual void End()
    {
        if (_run.HasMain)
            EndForAnyMain();
        if (_run.IsActor)
            EndForActor();
        EndForAny();
    }

    /// <summary>
    /// The recorded result is the negated one: with _not set, a true from OnEvaluate is stored and
    /// returned as false.
    /// </summary>
    public virtual bool Evaluate() => _run.Record(OnEvaluate() ^ _not);

    protected virtual bool OnEvaluate() => true;

    protected virtual void BeginForAnyMain() { }

    protected virtual void BeginForActor() { }

    protected virtual void BeginForAny() { }

    protected virtual void EndForAnyMain() { }

    protected virtual void EndForActor() { }

    protected virtual void EndForAny() { }
}
