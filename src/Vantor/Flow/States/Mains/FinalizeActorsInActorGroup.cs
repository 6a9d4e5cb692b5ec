using System.Collections;

namespace Vantor;

/// <summary>Stops a group's actors when a delegation begins, and reports done one frame later.</summary>
public sealed class FinalizeActorsInActorGroup : Component, IEventDelegator
{
    [Serialized]
    private ActorGroup _actorGroup;

    [Serialized]
    private EventDelegationContainer _delegation;

    private bool _isStopping;

    public void OnDelegationBegin()
    {
        _delegation.UpdateDelegation(this, false);
        _isStopping = true;
        if (SceneObject.ActiveInHierarchy)
            StartRoutine(StopActors());
        else
        {
            _actorGroup.StopActors();
            Report();
        }
    }

    public void OnDelegationCompleted() { }

    public void OnDelegationCancelled() { }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _delegation.Register(this);
    }

    /// <summary>Disabling stops the routine, so report now or the delegation would wait forever.</summary>
    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (_isStopping && _delegation.IsDelegating)
            Report();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _delegation.Unregister(this);
    }

    private IEnumerator StopActors()
    {
        _actorGroup.StopActors();
        yield return null;
        if (_isStopping)
            Report();
    }

    private void Report()
    {
        _isStopping = false;
        _delegation.UpdateDelegation(this, true);
    }
}
