namespace Game;

/// <summary>Sends the game's design events while the network is reachable. Levels are numbered from 1.</summary>
public static class RQAnalytics
{
    public static void SendToMx(string eventName, int level, string param1) =>
        Send($"{eventName}:level_{level}:{param1}");

    public static void SendToMxReverse(string eventName, int level, string param1) =>
        Send($"{eventName}:{param1}:{level}");

    public static void SendToMx(string eventName, int level, string param1, string param2, int param3) =>
        SendToMx(eventName, level, $"{param1}:{param2}:{param3}");

    private static void Send(string text)
    {
        if (!Services.Network.IsReachable)
            return;
        Services.Analytics.Send(text);
        VDebug.Log(text);
    }
}
