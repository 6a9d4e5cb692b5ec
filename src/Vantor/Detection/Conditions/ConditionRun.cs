namespace Vantor;

/// <summary>The run-time state of a condition, whether it is a component or an asset.</summary>
internal struct ConditionRun
{
    public IMainBehaviour? Main { get; private set; }

    /// <summary>The last actor passed to Begin; kept when a later main is not an actor.</summary>
    public IActor? Actor { get; private set; }

    public bool HasMain { get; private set; }

    public readonly bool IsActor => HasMain && Main is IActor;

    /// <summary>Null until the first evaluation.</summary>
    public bool? LatestEvaluation { get; private set; }

    public void Begin(IMainBehaviour? main)
    {
        (Main, HasMain) = (main, Alive(main));
        if (IsActor)
            Actor = (IActor)main!;
    }

    public bool Record(bool result) => (LatestEvaluation = result).Value;
}
