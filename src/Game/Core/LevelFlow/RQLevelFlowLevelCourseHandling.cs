namespace Game;

/// <summary>Measures every frame how far the player has come.</summary>
public sealed class RQLevelFlowLevelCourseHandling : MonoStateComponent
{
    private readonly Action _onUpdate;
    private LevelFlowDataSet _levelFlowData;
    private OrdynMovementDataSet _playerMoveData;
    private bool _isMeasuring;

    public RQLevelFlowLevelCourseHandling() => _onUpdate = OnUpdate;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _playerMoveData = RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        _isMeasuring = _levelFlowData.CourseTravelHandleMethod != CourseHandleMethod.Nothing;
        if (_isMeasuring)
            UpdateBehaviour.onUpdate += _onUpdate;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (_isMeasuring)
            UpdateBehaviour.onUpdate -= _onUpdate;
    }

    private void OnUpdate()
    {
        var percentage = _levelFlowData.CalculateCoursePercentage(
            _playerMoveData.MoveTransform.Position,
            out var distance
        );
        // The parameter runs unevenly along a spline; progress is told in metres.
        if (
            _levelFlowData is
            { CourseTravelHandleMethod: CourseHandleMethod.Spline, LevelCourseSpline.Length: > 0 and var length }
        )
            percentage = distance / length;
        _levelFlowData.PlayerTravelledCourseDistance = MathF.Max(distance, 0);
        _levelFlowData.PlayerTravelledCoursePercentage = percentage;
    }
}
