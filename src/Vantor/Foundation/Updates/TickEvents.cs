namespace Vantor;

public static class TickEvents
{
    /// <summary>Calls every handler behind its own error boundary: one that throws costs only its own tick.</summary>
    public static void RaiseTick(this CallbackList<Action> handlers, object source)
    {
        // Every tick of the framework comes through here: one call more for each handler takes twice the time.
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
