namespace Game;

/// <summary>How progress through a level is measured.</summary>
public enum CourseHandleMethod
{
    Nothing = 0,
    DistanceFromEndPoint = 1,
    Spline = 2,
}
