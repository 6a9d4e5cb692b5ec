namespace Vantor;

internal static class HandlerSwitch
{
    /// <summary>Whether a handler should use its channel. Logs an error if it is global but has no channel.</summary>
    public static bool IsOn(bool isGlobal, BaseEventSignalContainer? channel)
    {
        if (isGlobal && !Alive(channel))
            Log.Error("An event handler is global but has no channel.");
        return isGlobal && Alive(channel);
    }
}
