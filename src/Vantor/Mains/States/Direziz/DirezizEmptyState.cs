namespace Vantor;

/// <summary>Stands where no state is named: stays until it is left, or finishes at once.</summary>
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
