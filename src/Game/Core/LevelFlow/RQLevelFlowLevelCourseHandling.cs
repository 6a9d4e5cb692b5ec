/*
 * Each frame, gets the player's course percentage and distance from the level data and writes both
 * back there. On a spline with a length above 0, the percentage is replaced by distance over
 * length: 30 along a course of 120 gives 0.25.
 */
namespace Game;

/// <summary>Measures the player's progress along the course every frame.</summary>
public sealed class RQLevelFlowLevelCourseHandling : SteppingState
{
    private LevelFlowDataSet _levelFlowData;
    private OrdynMovementDataSet _playerMoveData;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _playerMoveData = RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        // With CourseHandleMethod.Nothing no steps are started, and the travelled values stay
        // untouched.
        if (_levelFlowData.CourseTravelHandleMethod != CourseHandleMethod.Nothing)
            StartSteps(UpdateMode.Update);
    }

    protected override void Step()
    {
        var percentage = _levelFlowData.CalculateCoursePercentage(
            _playerMoveData.MoveTransform.Position,
            out var distance
        );
        // The spline parameter is not uniform in length, so progress uses the distance.
        if (
            _levelFlowData is
            { CourseTravelHandleMethod: CourseHandleMethod.Spline, LevelCourseSpline.Length: > 0 and var length }
        )
            percentage = distance / length;
        // Only the stored distance is kept from going below 0; the percentage above is worked out
        // from the raw one.
        _levelFlowData.PlayerTravelledCourseDistance = MathF.Max(distance, 0);
        _levelFlowData.PlayerTravelledCoursePercentage = percentage;
    }
}
