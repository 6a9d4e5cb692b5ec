namespace Vantor;

public static class TickEvents
{
    /// <summary>Calls every handler behind its own error boundary: one that throws costs only its own tick.</summary>
    public static void RaiseTick(this CallbackList<Action> handlers, object source)
    {
        foreach (var handler in handlers)
            Boundary.Run(handler, source);
    }
}
