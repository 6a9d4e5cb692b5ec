namespace Drevno.Taskflow;

/// <summary>Sets the time scale and scales the physics step with it.</summary>
[GraphInfo(category: "General")]
public sealed class SetTimeScale : ActionTask
{
    private const float NormalStep = 0.02f;

    [Serialized]
    public GraphParameter<float> TimeScale = new();

    /// <summary>The task stops within its own execution, so this undoes the change at once.</summary>
    [Serialized]
    public bool ResetOnStop;

    protected override void OnExecute()
    {
        Apply(TimeScale.Value);
        EndAction(true);
    }

    protected override void OnStop()
    {
        if (!ResetOnStop)
            return;
        Log.Info("Reset works");
        Apply(1);
    }

    private static void Apply(float scale)
    {
        Time.Scale = scale;
        if (scale > 0)
            Time.FixedDelta = scale * NormalStep;
    }
}
