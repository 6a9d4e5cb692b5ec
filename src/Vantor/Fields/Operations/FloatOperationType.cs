namespace Vantor;

/// <summary>
/// How the modifier is applied to the variable. The Aux types first combine it with a second operand.
/// </summary>
public enum FloatOperationType
{
    Set,
    Add,
    Divide,
    Multiply,
    Subtract,
    AuxDivideAdd,
    AuxDivideSubtract,
    AuxMultiplyAdd,
    AuxMultiplySubtract,
}

public enum FloatOperationMode
{
    /// <summary>Applied every tick until removed.</summary>
    Persistent,

    /// <summary>Applied every tick until the duration elapses; the change is then kept.</summary>
    Duration,

    /// <summary>Applied once, on start.</summary>
    Instant,
}
