namespace Game;

public record struct Suspicion(float DetectionPercentage, bool IsBeingKnown) : IDetectionStateArg;

/// <summary>Notices a main at a steady rate while it is inside the detector, and forgets it at the same rate.</summary>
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
