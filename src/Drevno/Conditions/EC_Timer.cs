/*
 * Measures game time from the latest activation; while the condition or its manager is inactive,
 * the elapsed time reads as zero.
 */
namespace Drevno;

/// <summary>Completes after some seconds of game time; every activation restarts it.</summary>
public sealed class EC_Timer : EndingCondition
{
    [Serialized]
    public float Duration = 1;

    private double startTime;

    public float RemainingTime => Math.Max(0, Duration - Elapsed);

    private float Elapsed => IsActive ? (float)(Time.Now - startTime) : 0;

    /// <summary>
    /// The manager's activation changes also arrive here, so switching the manager on starts the
    /// count anew.
    /// </summary>
    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (IsActive)
            startTime = Time.Now;
    }

    public override bool CheckEnded() => Elapsed > Duration;

    public override float GetPercentage() => IsCompleted ? 1 : Elapsed.FractionOf(Duration);
}
