/*
 * Subscribes to the group's count event on enter and removes the handler on exit. Each event reads
 * the group's size, compares it with the fixed threshold under the chosen mode, optionally negates
 * the result and writes it to the flag. Nothing is compared on enter, so the flag keeps its
 * earlier value until the first event.
 */
namespace Vantor;

/// <summary>Compares an actor group's size with a threshold whenever a member is added or removed.</summary>
public sealed class ActorGroupThresholdSetBoolState : MonoStateComponent
{
    [Serialized]
    private ActorGroupCVK _actorGroupCVK;

    [Serialized]
    private boolCVK _booleanCVK;

    [Serialized]
    private CompareMode _compareMode = CompareMode.LessThanOrEqual;

    /// <summary>The threshold to compare the size with.</summary>
    [Serialized]
    private int _checkedCount;

    /// <summary>Negates the result.</summary>
    [Serialized]
    private bool _inverse;

    private readonly Action _onCountChanged;
    private ActorGroup? _actorGroup;
    private IVariable<bool>? _boolean;

    public ActorGroupThresholdSetBoolState() => _onCountChanged = OnCountChanged;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _boolean = _booleanCVK.Get(VariableBlackboard);
        _actorGroup = _actorGroupCVK.Get(VariableBlackboard)?.Value;
        // Without a live group nothing is subscribed, and the flag is not written.
        if (Alive(_actorGroup))
            _actorGroup.onActorCountChanged += _onCountChanged;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        // A plain null check, so the handler is also removed from a group that Alive would now
        // reject.
        if (_actorGroup is not null)
            _actorGroup.onActorCountChanged -= _onCountChanged;
    }

    private void OnCountChanged()
    {
        var count = _actorGroup!.Actors.Count;
        Log.Info(count.ToString(), this);
        // The inequality negates the result when _inverse is true: with LessThanOrEqual and a
        // threshold of 3, a count of 2 stores true, or false if inverted.
        if (_boolean is not null)
            _boolean.Value = MeetsThreshold(count) != _inverse;
    }

    /// <summary>
    /// An undefined mode counts as not met, which _inverse then turns into true.
    /// </summary>
    private bool MeetsThreshold(int count) =>
        _compareMode switch
        {
            CompareMode.LessThan => count < _checkedCount,
            CompareMode.LessThanOrEqual => count <= _checkedCount,
            CompareMode.Equal => count == _checkedCount,
            CompareMode.MoreThan => count > _checkedCount,
            CompareMode.MoreThanOrEqual => count >= _checkedCount,
            _ => false,
        };

    public enum CompareMode
    {
        LessThan,
        LessThanOrEqual,
        Equal,
        MoreThan,
        MoreThanOrEqual,
    }
}
