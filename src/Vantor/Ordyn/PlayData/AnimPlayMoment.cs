namespace Vantor;

/// <summary>A named point of an animation that fires once per cycle.</summary>
public sealed class AnimPlayMoment
{
    /// <summary>States look the moment up by this name.</summary>
    [Serialized]
    public string MomentID = "";

    /// <summary>From 0 to 1 over one cycle.</summary>
    [Serialized]
    public double Moment;

    private readonly CallbackList<Action<AnimPlayMoment>> _passed = new();

    public event Action<AnimPlayMoment>? onMomentPassed
    {
        add => _passed.Add(value);
        remove => _passed.Remove(value);
    }

    public bool MomentPassed { get; private set; }

    public void InvokeMomentIfNotPassed()
    {
        if (MomentPassed)
            return;
        MomentPassed = true;
        _passed.Raise(this);
    }

    public void ResetMoment() => MomentPassed = false;
}

/// <summary>A moment that only records that it has passed, without an event.</summary>
public record struct AnimPlayMomentTransient(double Moment)
{
    public bool MomentPassed { get; private set; }

    public void InvokeMomentIfNotPassed() => MomentPassed = true;

    public void ResetMoment() => MomentPassed = false;
}
