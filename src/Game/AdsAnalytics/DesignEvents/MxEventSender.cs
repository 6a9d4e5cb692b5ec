/*
 * Gives static callers one shared component for sending events, created on first use on a scene
 * object of its own.
 */
namespace Game;

/// <summary>Static access to the event format.</summary>
public sealed class MxEventSender : MetriconEventFormat
{
    private static MxEventSender? _instance;

    /// <summary>
    /// A runtime reset drops the reference, as static state could otherwise outlast the run.
    /// </summary>
    static MxEventSender() => Runtime.OnReset(() => _instance = null);

    /// <summary>
    /// The Alive test also replaces an instance whose scene object has been destroyed.
    /// </summary>
    public static MxEventSender Instance =>
        Alive(_instance) ? _instance : _instance = new SceneObject(nameof(MxEventSender)).AddComponent<MxEventSender>();

    public void SendGameModeEvent(string parameter1) => SendSpecialEvent("GameMode", parameter1);

    public void SendGameModeEvent(string parameter1, string parameter2) =>
        SendSpecialEvent("GameMode", parameter1, parameter2);

    public void SendGameModeEvent(string parameter1, string parameter2, string parameter3) =>
        SendSpecialEvent("GameMode", parameter1, parameter2, parameter3);
}
