/*
 * Keeps success and fail conditions in two lists and polls them each frame while active, until one
 * list decides the outcome. Conditions add themselves at their start and remove themselves when
 * disabled, so a list can shrink during a poll. Each entry holds its own cooldown and calls the
 * condition's IsEnded, which notifies the listeners. The outcome goes first to the callbacks and
 * then to the game event, after which polling stops.
 */
namespace Drevno;

/// <summary>Polls the ending conditions and reports the outcome once. Success is checked first.</summary>
public sealed class GameConditionManager : SingletonBehaviour<GameConditionManager>, IFrameTick
{
    [Serialized]
    public GameEvent CompleteEvent;

    [Serialized]
    public GameEvent FailEvent;

    [Serialized]
    public bool AutoActivate = true;

    private readonly List<EndingConditionTimer> SuccessConditions = [];
    private readonly List<EndingConditionTimer> FailConditions = [];

    public event Action? OnComplete;

    public event Action? OnFail;

    /// <summary>The mean progress of the success conditions.</summary>
    public float SuccessPercantage { get; private set; }

    public float FailPercantage { get; private set; }

    public bool IsCompleted { get; private set; }

    public bool IsFailed { get; private set; }

    public bool IsEnded { get; private set; }

    public bool IsActive { get; private set; }

    public void AssignCondition(EndingCondition condition) => ListOf(condition).Add(new(condition));

    /// <summary>
    /// The list is looked up by the condition's current Type, so Type must not change after
    /// assignment, or the entry would not be found.
    /// </summary>
    public void RemoveCondition(EndingCondition condition)
    {
        var list = ListOf(condition);
        if (list.FindLastIndex(entry => entry.EndingCondition == condition) is >= 0 and var index)
            list.RemoveAt(index);
    }

    public void SetActive(bool active)
    {
        // Set before the conditions are notified, because they read it: an EC_Timer restarts only
        // if it sees the manager active.
        IsActive = active;
        foreach (var entry in SuccessConditions.Concat(FailConditions))
            entry.EndingCondition.GameConditionManagerActivationChanged();
    }

    public void FrameTick()
    {
        // Without a success condition nothing is polled, so fail conditions alone do not end the
        // level.
        if (IsEnded || !IsActive || SuccessConditions.Count == 0)
            return;
        (IsCompleted, SuccessPercantage) = CheckFinished(SuccessConditions);
        if (IsCompleted)
        {
            End(OnComplete, CompleteEvent);
            return;
        }
        (IsFailed, FailPercantage) = FailConditions.Count > 0 ? CheckFinished(FailConditions) : (false, 0);
        if (IsFailed)
            End(OnFail, FailEvent);
    }

    protected override void Initialize()
    {
        base.Initialize();
        IsActive = AutoActivate;
    }

    private static (bool IsFinished, float Percentage) CheckFinished(List<EndingConditionTimer> list)
    {
        // Listeners may disable conditions, so the list is counted only after all checks.
        var isDecided = false;
        // An index loop tolerates removals by listeners, which would make a foreach throw. An
        // entry that shifts into a removed one's place may wait until the next frame.
        for (var i = 0; i < list.Count; i++)
            if (list[i] is var entry && entry.Poll())
                isDecided |= entry.EndingCondition.Importance == EndingCondition.ConditionImportance.Important;
        var (areAllCompleted, sum) = (true, 0f);
        foreach (var entry in list)
        {
            areAllCompleted &= entry.EndingCondition.IsCompleted;
            sum += entry.EndingCondition.GetPercentage();
        }
        // A completed important condition, or a list emptied during the checks, counts as finished
        // with progress 1. Otherwise, progress of 1 and 0.5 averages to 0.75, unfinished.
        return isDecided || list.Count == 0 ? (true, 1) : (areAllCompleted, sum / list.Count);
    }

    private List<EndingConditionTimer> ListOf(EndingCondition condition) =>
        condition.Type == EndingCondition.ConditionType.Fail ? FailConditions : SuccessConditions;

    private void End(Action? callbacks, GameEvent? outcome)
    {
        if (callbacks is not null)
            Boundary.Run(callbacks, this);
        if (outcome is null)
            Log.Error($"{Name} has no event for the outcome", this);
        else
            Boundary.Run(outcome, static outcome => outcome.Raise(null));
        // Set last, so callbacks and event listeners still read IsEnded as false, while
        // IsCompleted or IsFailed is already true.
        IsEnded = true;
    }

    private sealed class EndingConditionTimer(EndingCondition condition)
    {
        /// <summary>
        /// The first check also waits for a full cooldown, counted from the condition's
        /// registration.
        /// </summary>
        private double _nextCheckTime = Time.Now + condition.CheckCooldown;

        public EndingCondition EndingCondition => condition;

        /// <summary>Whether the condition is completed; it is checked at most once per cooldown.</summary>
        public bool Poll()
        {
            if (condition.IsCompleted || Time.Now <= _nextCheckTime)
                return condition.IsCompleted;
            _nextCheckTime = Time.Now + condition.CheckCooldown;
            return condition.IsEnded();
        }
    }
}
