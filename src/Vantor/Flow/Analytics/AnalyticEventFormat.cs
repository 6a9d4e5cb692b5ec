namespace Vantor;

/// <summary>Sends analytics to one service.</summary>
public abstract class AnalyticEventFormat : Component
{
    public abstract void SendLevelStart();

    public abstract void SendLevelComplete();

    public abstract void SendLevelFail();

    public abstract void SendSpecialEvent(string eventName);

    public abstract void SendSpecialEvent(string eventName, string parameter1);

    public abstract void SendSpecialEvent(string eventName, string parameter1, string parameter2);

    public abstract void SendSpecialEvent(string eventName, string parameter1, string parameter2, string parameter3);

    public abstract void SendSpecialEvent(
        string eventName,
        string parameter1,
        string parameter2,
        string parameter3,
        string parameter4
    );
}
