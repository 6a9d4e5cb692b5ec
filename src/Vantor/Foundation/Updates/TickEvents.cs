namespace Vantor;

public static class TickEvents
{
    /// <summary>
    /// Invokes every handler, logging exceptions so that one failing handler does not affect the others.
    /// </summary>
    public static void RaiseTick(this CallbackList<Action> handlers, object source)
    {
        // Hot path for every framework tick: the try block is inlined because an extra call per handler doubles the
        // cost.
        foreach (var handler in handlers)
        {
            try
            {
                handler();
            }
            catch (Exception error)
            {
                Log.Error(error, source);
            }
        }
    }
}
