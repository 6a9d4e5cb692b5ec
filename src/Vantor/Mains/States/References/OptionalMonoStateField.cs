namespace Vantor;

/// <summary>References a state component or an empty state.</summary>
public class OptionalMonoStateField
{
    [Serialized]
    public MonoStateComponent? MonoState;

    [Serialized]
    private bool _isEmptyState;

    /// <summary>Makes the empty state finish immediately.</summary>
    [Serialized]
    private bool _isImmediate;

    private DirezizEmptyState? _emptyState;

    public bool IsEmptyState => _isEmptyState;

    public bool IsImmediate => _isImmediate;

    public IActorState? State => _isEmptyState ? _emptyState ??= new(_isImmediate, "EMPTY") : MonoState;
}
