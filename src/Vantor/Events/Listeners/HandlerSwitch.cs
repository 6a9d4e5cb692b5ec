namespace Vantor;

internal static class HandlerSwitch
{
    /// <summary>Whether a handler reaches its channel; one that should but names none is reported.</summary>
    public static bool IsOn(bool isGlobal, BaseEventSignalContainer? channel)
    {
        if (isGlobal && !Alive(channel))
            Log.Error("An event handler is switched to global but names no channel.");
        return isGlobal && Alive(channel);
    }
}
