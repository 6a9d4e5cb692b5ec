/*
 * Subscribes one check to both the value and the threshold on enter, and drops the subscriptions
 * on exit. The check reads both variables afresh, so it does not matter which of them changed.
 */
namespace Vantor;

/// <summary>Stops its actor when a value is at or above a threshold, checked whenever either changes.</summary>
public sealed class ActorStopOnFloatState : MonoStateComponent
{
    [Serialized]
    private floatCVK _valueCVK;

    /// <summary>The threshold.</summary>
    [Serialized]
    private floatCVK _comparedCVK;

    private readonly VariableSubscriptions<float> _changes;
    private IVariable<float>? _value;
    private IVariable<float>? _compared;

    public ActorStopOnFloatState() => _changes = new(_ => Check());

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _changes.Subscribe(_value = _valueCVK.Get(VariableBlackboard));
        _changes.Subscribe(_compared = _comparedCVK.Get(VariableBlackboard));
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _changes.UnsubscribeAll();
    }

    private void Check()
    {
        // If either variable is missing, the comparison with null is false and the actor keeps
        // running. The IsRunning test avoids a second stop when changes arrive after the actor has
        // stopped.
        if (_value?.Value >= _compared?.Value && Actor.IsRunning)
            Actor.Stop();
    }
}
