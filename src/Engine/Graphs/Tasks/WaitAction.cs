/*
 * Sums frame time from zero on each execution and ends in the first update that reaches the limit.
 */
namespace Engine;

/// <summary>Ends after some game time.</summary>
public sealed class WaitAction : ActionTask
{
    [Serialized]
    public GraphParameter<float> Seconds = new();

    private float _elapsed;

    protected override void OnExecute() => _elapsed = 0;

    protected override void OnUpdate()
    {
        _elapsed += Time.Delta;
        // Read on every update, so a bound variable can change a running wait.
        if (_elapsed >= Seconds.Value)
            EndAction(true);
    }
}
