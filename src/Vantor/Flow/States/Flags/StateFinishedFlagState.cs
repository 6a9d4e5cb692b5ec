/*
 * Listens to another state's finish event between its own enter and exit, and writes the
 * configured value when the event fires. Exit leaves the flag as it is.
 */
namespace Vantor;

/// <summary>Sets a flag when another state finishes.</summary>
public sealed class StateFinishedFlagState : MonoStateComponent
{
    /// <summary>The state to observe.</summary>
    [Serialized]
    private MonoStateComponent _monoStateComponent;

    [Serialized]
    private VariableField<boolCVK, bool> _boolean = new();

    /// <summary>
    /// False makes the finish clear the flag instead of setting it.
    /// </summary>
    [Serialized]
    private bool _valueOnFinish;

    /// <summary>
    /// Kept in a field so that exit removes the same delegate that enter added.
    /// </summary>
    private readonly Action<IActorState> _onFinish;

    public StateFinishedFlagState() => _onFinish = _ => _boolean.Value = _valueOnFinish;

    protected override void OnGetVariablesFromActor()
    {
        base.OnGetVariablesFromActor();
        _boolean.Get(VariableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _monoStateComponent.onStateFinish += _onFinish;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _monoStateComponent.onStateFinish -= _onFinish;
    }
}
