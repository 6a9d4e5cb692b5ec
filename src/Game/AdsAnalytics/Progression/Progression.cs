namespace Game;

public enum ProgressionStatus
{
    Start,
    Complete,
    Fail,
}

internal static class Progression
{
    public static void Send(ProgressionStatus status, string progression) =>
        Services.Analytics.Send("progression", ("status", status), ("progression", progression));

    /// <summary>Returns false, and sends nothing, while the service is not ready or the network is unreachable.</summary>
    public static bool TrySendSocial(string name, int level)
    {
        if (!Services.SocialNetwork.IsInitialized || !Services.Network.IsReachable)
            return false;
        Services.SocialNetwork.Send(name, ("level", level));
        return true;
    }
}
