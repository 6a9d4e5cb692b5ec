namespace Vantor;

/// <summary>
/// Waits until every registered delegator reports that it is done, or until canceled. Registrations persist between
/// runs. Subclasses notify the delegators and subscribers.
/// </summary>
public abstract class DelegationBarrier<TDelegator> : IBaseEventDelegation
    where TDelegator : class
{
    private readonly List<Entry> _delegators = [];
    private int _run;

    protected enum Moment
    {
        Start,
        Complete,
        Cancel,
        AnyFinalize,
    }

    public bool IsDelegating { get; private set; }

    /// <summary>Registering twice has no effect. A delegator registered during a run is waited for.</summary>
    public void Register(TDelegator delegator)
    {
        if (IndexOf(delegator) < 0)
            _delegators.Add(new(delegator, false));
    }

    /// <summary>
    /// Does not complete the run, even if this was the last pending delegator. Report it as done first.
    /// </summary>
    public void Unregister(TDelegator delegator)
    {
        var index = IndexOf(delegator);
        if (index >= 0)
            _delegators.RemoveAt(index);
    }

    /// <summary>Reports whether a delegator is done, registering it if needed.</summary>
    public void UpdateDelegation(TDelegator delegator, bool isDelegatorFinished)
    {
        if (!IsDelegating)
        {
            Log.Error("This delegation is not running, you cannot update it! This should never happen!");
            return;
        }
        Register(delegator);
        _delegators[IndexOf(delegator)] = new(delegator, isDelegatorFinished);
        CompleteIfAllDone();
    }

    /// <summary>Cancels the current run. Returns false if there is none.</summary>
    public bool Cancel()
    {
        if (!IsDelegating)
        {
            Log.Error(
                "This delegation is not running, start it then you can cancel a delegation, this should never happen!"
            );
            return false;
        }
        End(Moment.Cancel);
        return true;
    }

    protected abstract void Notify(TDelegator delegator, Moment moment);

    protected abstract void Raise(Moment moment);

    protected bool CanStart()
    {
        if (IsDelegating)
            Log.Error(
                "This delegation is already running, cancel it or use it when you know it finished, this should never happen!"
            );
        return !IsDelegating;
    }

    protected void Begin()
    {
        IsDelegating = true;
        var run = ++_run;
        NotifyAll(Moment.Start);
        Raise(Moment.Start);
        // The delegators may already have ended this run, or even started the next.
        if (IsDelegating && run == _run)
            CompleteIfAllDone();
    }

    private void CompleteIfAllDone()
    {
        if (_delegators.TrueForAll(entry => entry.IsDone))
            End(Moment.Complete);
    }

    private void End(Moment moment)
    {
        IsDelegating = false;
        // Reset before notifying, because any listener may start the next run.
        for (var i = 0; i < _delegators.Count; i++)
            _delegators[i] = new(_delegators[i].Delegator, false);
        NotifyAll(moment);
        Raise(moment);
        Raise(Moment.AnyFinalize);
    }

    /// <summary>Notifies a snapshot of the delegators, so they can register and unregister during the call.</summary>
    private void NotifyAll(Moment moment)
    {
        foreach (var entry in _delegators.ToArray())
            Notify(entry.Delegator, moment);
    }

    private int IndexOf(TDelegator delegator) => _delegators.FindIndex(entry => entry.Delegator == delegator);

    private readonly record struct Entry(TDelegator Delegator, bool IsDone);
}
