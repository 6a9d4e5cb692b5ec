/*
 * Compares one value input with a list of case inputs and continues the flow on the output paired
 * with each match. RegisterPorts builds the pairs from the serialized count, and Switch walks them
 * in index order.
 */
namespace Vantor.Flowix;

/// <summary>Continues on every case that equals "Value", or on "Default" when there is none.</summary>
[GraphInfo(
    "Switch Object",
    "Flow Controllers/Switchers",
    Description = "Branch the Flow based on an object value. The Default output is called if there is no other matching output same as the input value"
)]
public sealed class SwitchObject<T> : FlowNode
{
    private const int MaxCases = 1000;

    [Serialized]
    public int caseCount;

    private (ValueInput<T> Value, FlowOutput Output)[] _cases = [];
    private ValueInput<T> _value;
    private FlowOutput _default;

    protected override void RegisterPorts()
    {
        _value = AddValueInput<T>("Value");
        // A negative count gives no cases and a count of 1500 is cut to 1000, which yields "Case
        // 0" to "Case 999".
        _cases = new (ValueInput<T>, FlowOutput)[Math.Clamp(caseCount, 0, MaxCases)];
        for (var i = 0; i < _cases.Length; i++)
            _cases[i] = (AddValueInput<T>($"Case {i}"), AddFlowOutput($"{i}"));
        _default = AddFlowOutput("Default");
        AddFlowInput("In", Switch);
    }

    private void Switch(FlowContext flow)
    {
        var value = _value.Value;
        var hasMatched = false;
        // A null value skips the comparisons, so it goes to "Default" even when a case input is
        // null too.
        foreach (var (caseValue, output) in value is null ? [] : _cases)
        {
            if (!ExactEquality.AreSame(value, caseValue.Value))
                continue;
            output.Call(flow);
            hasMatched = true;
        }
        if (!hasMatched)
            _default.Call(flow);
    }
}
