using Drevno.CVK;
using Vantor;

namespace Drevno;

/// <summary>A state that receives the contacts of a trigger controller while it is entered.</summary>
public abstract class MonoStateTriggerResponse : MonoStateComponent
{
    /// <summary>Defaults to the controller on the same object.</summary>
    [Serialized]
    private VarField<TriggerControllerCVK, TriggerController> _triggerController = new(VariableFieldOptions.Direct);

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _triggerController.Get(VariableBlackboard);
        if (!Alive(_triggerController.Value))
            _triggerController.Value = GetComponent<TriggerController>()!;
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(
            _triggerController.Value,
            (controller, handler) => controller.AssignListener(handler),
            (controller, handler) => controller.RemoveListener(handler),
            (MonoStateTriggerResponse state, Collider other) => state.OnResponse(other)
        );
    }

    protected abstract void OnResponse(Collider interaction);
}
