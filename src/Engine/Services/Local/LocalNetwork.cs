namespace Engine;

/// <summary>Nothing here needs a network, so it counts as reachable until someone wants to see the game without one.</summary>
public sealed class LocalNetwork : INetwork
{
    public NetworkReach Reach { get; set; } = NetworkReach.Local;
}
