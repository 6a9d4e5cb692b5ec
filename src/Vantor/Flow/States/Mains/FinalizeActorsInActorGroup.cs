using System.Collections;

namespace Vantor;

/// <summary>Makes a delegation wait until the actors of a group have stopped and had one more frame.</summary>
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

    /// <summary>The routine ends with its object, and whoever waits must not wait for ever.</summary>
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
