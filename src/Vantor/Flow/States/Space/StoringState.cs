namespace Vantor;

/// <summary>Stores a value on enter, and optionally on every tick until exit.</summary>
public abstract class StoringState : SteppingState
{
    /// <summary>Keeps updating the value until exit.</summary>
    [Serialized]
    private bool _update;

    protected abstract UpdateMode Moment { get; }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        Step();
        if (_update)
            StartSteps(Moment);
    }
}
