/*
 * Reports how the network is reached; IsReachable follows from Reach alone.
 */
namespace Engine;

public interface INetwork
{
    NetworkReach Reach { get; }

    bool IsReachable => Reach != NetworkReach.None;
}

public enum NetworkReach
{
    None,
    Carrier,
    Local,
}
