namespace Vantor;

/// <summary>How an operation changes its variable by the modifier. The last four first combine it with a second operand.</summary>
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

    /// <summary>Applied every tick until its time is over; the change then stays.</summary>
    Duration,

    /// <summary>Applied once, at its start.</summary>
    Instant,
}
