namespace Game;

/// <summary>Picks a job by the main's tags: a quest before a hostile, and idling without either.</summary>
public sealed class MaelricAIJobFSM : MoldedStateMachineComponent
{
    [Serialized]
    private VantTagChecker _hasHostileCheck;

    [Serialized]
    private VantTagChecker _hasQuestCheck;

    [Serialized]
    private StateField _idle = new();

    [Serialized]
    private StateField _hostile = new();

    [Serialized]
    private StateField _quest = new();

    public bool HasHostile => _hasHostileCheck.ContainsTag(Main);

    public bool HasQuest => _hasQuestCheck.ContainsTag(Main);

    protected override StateField InitialState => _idle;

    protected override void OnRequireAddTransitions()
    {
        AddAnyCallbackTransition(_idle, () => !HasHostile && !HasQuest);
        AddAnyCallbackTransition(_hostile, () => HasHostile && !HasQuest);
        AddAnyCallbackTransition(_quest, () => HasQuest);
    }
}
