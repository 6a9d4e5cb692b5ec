namespace Game;

/// <summary>One startup step, run before any scene. It reports completion immediately or later.</summary>
public abstract class InitializeProcess : DataAsset
{
    /// <summary>Lower ones run first.</summary>
    [Serialized]
    private int _priority;

    /// <summary>Real seconds after which the next step starts anyway; with 0 startup does not wait.</summary>
    [Serialized]
    private float _processTimeOut = 15;

    [Serialized]
    private bool _isEnabled = true;

    private readonly CallbackList<Action<InitializeProcess>> _finished = new();

    public event Action<InitializeProcess> onFinished
    {
        add => _finished.Add(value);
        remove => _finished.Remove(value);
    }

    public int Priority => _priority;

    public float ProcessTimeOut => _processTimeOut;

    public bool IsFinished { get; private set; }

    /// <summary>Shared by all steps to pass results.</summary>
    public IVariableBlackboard? Blackboard { get; set; }

    public void Process()
    {
        if (_isEnabled)
        {
            IsFinished = false;
            OnProcess();
            return;
        }
        TryNotifyFinished();
        Log.Info(
            $"{Name} initialize process is not enabled. This is not an error. If its a SDK process, fill requirements and then enable when needed."
        );
    }

    public void TryNotifyFinished()
    {
        if (IsFinished)
            return;
        Log.Info("INIT PROCESS FINISH : " + Name);
        IsFinished = true;
        _finished.Raise(this);
    }

    protected abstract void OnProcess();

    /// <summary>Runs the steps in order, as a routine. A step that finishes immediately costs no frame.</summary>
    internal static IEnumerable<object?> RunAll(IEnumerable<InitializeProcess> steps, IVariableBlackboard? blackboard)
    {
        foreach (var step in steps)
        {
            step.Blackboard = blackboard;
            var left = step.TryProcess() ? step._processTimeOut : 0;
            while (!step.IsFinished && left > 0)
            {
                left -= Time.UnscaledDelta;
                if (left < 0)
                    Log.Error($"Process {step.Name} timed out!", step);
                yield return null;
            }
        }
    }

    /// <summary>A step that throws must not keep the others from running.</summary>
    private bool TryProcess()
    {
        try
        {
            Process();
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error, this);
            return false;
        }
    }
}
