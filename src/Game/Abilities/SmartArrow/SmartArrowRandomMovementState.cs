/*
 * Runs the spline follower only while this state is active: entering plays it, and leaving pauses
 * it until the next entry.
 */
namespace Game;

/// <summary>Carries the idle arrow along its path.</summary>
public sealed class SmartArrowRandomMovementState : MonoStateComponent
{
    [Serialized]
    private SplineFollower _splineController;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _splineController.Play();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _splineController.Pause();
    }
}
