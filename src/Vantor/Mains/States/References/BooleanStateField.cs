namespace Vantor;

/// <summary>A state and the variable that controls whether it runs.</summary>
public class BooleanStateField
{
    [Serialized]
    public VarField<boolCVK, bool> BoolVariable = new();

    [Serialized]
    public StateField StateField = new();

    public bool ShouldBeInState => BoolVariable.Variable is { Value: true };
}
