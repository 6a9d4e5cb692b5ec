namespace Game;

/// <summary>How the way through a level is measured.</summary>
public enum CourseHandleMethod
{
    Nothing = 0,
    DistanceFromEndPoint = 1,
    Spline = 2,
}
