namespace Vantor;

/// <summary>Placeholder for an unset state. It either runs until exited or finishes immediately.</summary>
public sealed class DirezizEmptyState(bool finishSelfOnEnter, string emptyName) : DirezizActorState
{
    public DirezizEmptyState()
        : this(false, "Empty") { }

    public string EmptyName { get; } = emptyName;

    protected override void OnEnter()
    {
        if (finishSelfOnEnter)
            Finish();
    }
}
