namespace Game;

public record struct Suspicion(float DetectionPercentage, bool IsBeingKnown) : IDetectionStateArg;

/// <summary>Raises a main's detection at a steady rate while it is inside the detector, and lowers it at the same rate outside.</summary>
public sealed class GrowingSuspicionState : DetectionState<Suspicion>
{
    [Serialized]
    private float _secondsToNotice = 2;

    public float Highest
    {
        get
        {
            var highest = 0f;
            if (Percentages is not null)
                foreach (var percentage in Percentages.Values)
                    highest = Math.Max(highest, percentage);
            return highest;
        }
    }

    protected override bool EvaluateMainAndCreateInitialArgs(IMainBehaviour main, out Suspicion createdArgs)
    {
        createdArgs = new(0, IsBeingKnown: true);
        return true;
    }

    protected override float UpdateDetectionPercentage(IMainBehaviour main, Suspicion args) =>
        args.DetectionPercentage + (args.IsBeingKnown ? Time.Delta : -Time.Delta) / _secondsToNotice;
}
