/*
 * Resolves its variables on enter and subscribes one shared handler to the value and the
 * threshold, so a change in either recomputes the flag. Exit drops both subscriptions and leaves
 * the flag as it was last written.
 */
namespace Vantor;

/// <summary>Sets a flag to <c>value &gt;= threshold</c> whenever either changes, but not on enter.</summary>
public sealed class FloatThresholdSetBoolState : MonoStateComponent
{
    [Serialized]
    private floatCVK _valueCVK;

    [Serialized]
    private floatCVK _thresholdCVK;

    [Serialized]
    private boolCVK booleanCVK;

    private readonly VariableSubscriptions<float> _changes;
    private IVariable<float>? _value;
    private IVariable<float>? _threshold;
    private IVariable<bool>? _boolean;

    public FloatThresholdSetBoolState() => _changes = new(_ => Compare());

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _boolean = booleanCVK.Get(VariableBlackboard);
        _changes.Subscribe(_value = _valueCVK.Get(VariableBlackboard));
        _changes.Subscribe(_threshold = _thresholdCVK.Get(VariableBlackboard));
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _changes.UnsubscribeAll();
    }

    /// <summary>
    /// Equality counts as reached: with a threshold of 5, a value of 5 gives true and 4.5 gives
    /// false.
    /// </summary>
    private void Compare() => _boolean!.Value = _value!.Value >= _threshold!.Value;
}
