namespace Vantor;

/// <summary>A named point of an animation that fires once per cycle.</summary>
public sealed class AnimPlayMoment
{
    [Serialized]
    public string MomentID = "";

    /// <summary>From 0 to 1 over one cycle.</summary>
    [Serialized]
    public double Moment;

    public event Action<AnimPlayMoment>? onMomentPassed;

    public bool MomentPassed { get; private set; }

    public void InvokeMomentIfNotPassed()
    {
        if (MomentPassed)
            return;
        MomentPassed = true;
        onMomentPassed?.Invoke(this);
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
