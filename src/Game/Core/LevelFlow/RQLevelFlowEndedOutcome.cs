/*
 * On entry, replaces the attempt count with what the subclass's CountAfter makes of it, then saves
 * the blackboard found under the player choices key. From 0, two losses give 2, and a win then
 * gives 0.
 */
namespace Game;

/// <summary>Keeps count of the attempts at this level, and saves it with the player's choices.</summary>
public abstract class RQLevelFlowEndedOutcome : MonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _levelAttemptCount = new();

    [Serialized]
    private BlackboardKey _playerChoicesKey;

    private protected abstract int CountAfter(int attempts);

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _levelAttemptCount.Get(VariableBlackboard);
        _levelAttemptCount.Value = CountAfter(_levelAttemptCount.Value);
        // Comes after the new count is set; when no blackboard is found for the key, nothing is
        // saved.
        GlobalBlackboardKeeper.Get(_playerChoicesKey)?.SaveBlackboardToFile();
    }
}

public sealed class RQLevelFlowEndedWin : RQLevelFlowEndedOutcome
{
    private protected override int CountAfter(int attempts) => 0;
}

public sealed class RQLevelFlowEndedLose : RQLevelFlowEndedOutcome
{
    private protected override int CountAfter(int attempts) => attempts + 1;
}
