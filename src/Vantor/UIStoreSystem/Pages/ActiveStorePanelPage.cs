/*
 * Entry and exit share one method, which writes the flag into each card's own blackboard and fires
 * the tab's matching trigger. The cards are not switched directly; whatever watches the flag
 * reacts to it.
 */
namespace Vantor;

/// <summary>Marks a page's cards as activated and its tab as chosen while the state runs.</summary>
public sealed class ActiveStorePanelPage : MonoStateComponent
{
    [Serialized]
    private ActorGroup _displayerGroup;

    [Serialized]
    private Animator _tabAnimator;

    [Serialized]
    private string _tabActiveTrigger = "";

    [Serialized]
    private string _tabInactiveTrigger = "";

    [Serialized]
    private boolCVK _activatedCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        SetActivated(true);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        SetActivated(false);
    }

    private void SetActivated(bool isActivated)
    {
        // Reaches the cards that are in the group at this moment, and skips a card for which the
        // lookup gives null.
        _displayerGroup.ForEach(card => _activatedCVK.Get(card.VariableBlackboard)?.Value = isActivated);
        _tabAnimator.SetTrigger(isActivated ? _tabActiveTrigger : _tabInactiveTrigger);
    }
}
