namespace Engine;

/// <summary>A stand-in that reports the network as reachable; set it to simulate being offline.</summary>
public sealed class LocalNetwork : INetwork
{
    public NetworkReach Reach { get; set; } = NetworkReach.Local;
}
