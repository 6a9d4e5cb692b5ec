/*
 * Lets a predicate on a main be a component or a data asset behind one interface, with
 * MainEvaluatorField choosing between a reference of each kind.
 */
namespace Vantor;

/// <summary>A predicate on a main.</summary>
public interface IMainEvaluator
{
    bool Evaluate(IMainBehaviour main);
}

public abstract class MonoMainEvaluator : Component, IMainEvaluator
{
    public abstract bool Evaluate(IMainBehaviour main);
}

public abstract class SOMainEvaluator : DataAsset, IMainEvaluator
{
    public abstract bool Evaluate(IMainBehaviour main);
}

/// <summary>References an evaluator, either a component or an asset.</summary>
public record struct MainEvaluatorField
{
    [Serialized]
    private bool _useSOEvaluator;

    [Serialized]
    private SOMainEvaluator? _soEvaluator;

    [Serialized]
    private MonoMainEvaluator? _monoEvaluator;

    /// <summary>
    /// Null if the chosen reference is unset, even when the other one is set.
    /// </summary>
    public readonly IMainEvaluator? Evaluator => _useSOEvaluator ? _soEvaluator : _monoEvaluator;
}
