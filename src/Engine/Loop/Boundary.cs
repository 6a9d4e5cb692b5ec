namespace Engine;

/// <summary>
/// An error boundary: an exception from the call is logged with its object, and the caller continues.
/// </summary>
public static class Boundary
{
    public static void Run<T>(T target, Action<T> call)
        where T : class
    {
        try
        {
            call(target);
        }
        catch (Exception error)
        {
            Log.Error(error, target);
        }
    }

    public static void Run(Action call, object? source = null)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Error(error, source);
        }
    }
}
