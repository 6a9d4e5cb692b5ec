/*
 * Copies the "Is Active" input to the shared haptics switch when the flow enters, before the nodes
 * after it run.
 */
namespace Vantor.Flowix;

/// <summary>Allows or suppresses all haptic effects.</summary>
public sealed class ToggleVibration : InOutFlowNode
{
    private ValueInput<bool> _isActive;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _isActive = AddValueInput<bool>("Is Active");
    }

    protected override void In(FlowContext flow)
    {
        Services.Haptics.IsEnabled = _isActive.Value;
        _out.Call(flow);
    }
}
