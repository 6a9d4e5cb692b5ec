/*
 * The base state resolves a group key on enter and then adds or removes its main, while the two
 * subclasses only supply the direction and whether the exit reverses it. A missing key turns both
 * steps into no-ops.
 */
namespace Game;

/// <summary>Changes its main's membership in a group on enter, and may change it back on exit.</summary>
public abstract class GroupMembershipState : MonoStateComponent
{
    /// <summary>The key of the group.</summary>
    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _listKey = new();

    protected abstract bool JoinsOnEnter { get; }

    protected abstract bool RevertsOnExit { get; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _listKey.Get(VariableBlackboard);
        SetMembership(JoinsOnEnter);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Applies the opposite of the entry rather than the earlier membership: with JoinsOnEnter
        // true, a main that was already a member still leaves.
        if (RevertsOnExit)
            SetMembership(!JoinsOnEnter);
    }

    private void SetMembership(bool isMember)
    {
        if (_listKey.Value is not { } key)
            return;
        var group = Main.GetOrCreateMainGroupList(key.ID);
        // Skipping a change that already holds keeps the main from being listed twice.
        if (isMember == group.Contains(Main))
            return;
        if (isMember)
            group.Add(Main);
        else
            group.Remove(Main);
    }
}

public sealed class RQOnEnterAddToUniqueList : GroupMembershipState
{
    [Serialized]
    private bool _removeOnExit;

    protected override bool JoinsOnEnter => true;

    protected override bool RevertsOnExit => _removeOnExit;
}

/// <summary>
/// Despite its name, removes on enter; the exit can only add.
/// </summary>
public sealed class RQOnExitRemoveFromUniqueList : GroupMembershipState
{
    [Serialized]
    private bool _addOnExit;

    protected override bool JoinsOnEnter => false;

    protected override bool RevertsOnExit => _addOnExit;
}
