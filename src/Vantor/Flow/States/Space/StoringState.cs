namespace Vantor;

/// <summary>Stores a value when it is entered and, if asked to, goes on storing it until it is left.</summary>
public abstract class StoringState : SteppingState
{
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
