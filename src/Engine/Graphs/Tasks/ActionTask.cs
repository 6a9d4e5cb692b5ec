namespace Engine;

public enum ActionStatus
{
    /// <summary>Not executed yet, or interrupted.</summary>
    Idle,
    Running,
    Success,
    Failure,
}

/// <summary>Work that a state of a state graph starts on entry. It runs until it ends itself or the state is left.</summary>
public abstract class ActionTask : GraphElement
{
    private bool _isInitialized;
    private bool _isUsable;

    public ActionStatus Status { get; private set; }

    internal void Execute()
    {
        if (!_isInitialized)
        {
            _isInitialized = true;
            var error = OnInit();
            _isUsable = error is null;
            if (!_isUsable)
                Log.Error($"{Title}: {error}", Owner);
        }
        Status = _isUsable ? ActionStatus.Running : ActionStatus.Failure;
        if (_isUsable)
            OnExecute();
    }

    internal void Update()
    {
        if (Status == ActionStatus.Running)
            OnUpdate();
    }

    internal void Pause()
    {
        if (Status == ActionStatus.Running)
            OnPause();
    }

    internal void Interrupt() => End(ActionStatus.Idle);

    /// <summary>Runs <see cref="OnStop"/> before it returns; does nothing unless the task is running.</summary>
    protected void EndAction(bool success) => End(success ? ActionStatus.Success : ActionStatus.Failure);

    /// <summary>Logs the error and ends with failure.</summary>
    protected void Fail(string error)
    {
        Log.Error($"{Title}: {error}", Owner);
        EndAction(false);
    }

    /// <summary>Runs once, before the first execution. An error text makes every execution fail.</summary>
    protected virtual string? OnInit() => null;

    protected virtual void OnExecute() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnPause() { }

    /// <summary>Runs when the task ends itself and when it is interrupted.</summary>
    protected virtual void OnStop() { }

    private void End(ActionStatus status)
    {
        if (Status != ActionStatus.Running)
            return;
        Status = status;
        OnStop();
    }
}
