namespace Vantor;

/// <summary>An object that is notified each time a signal is raised.</summary>
public interface IEventSignalListener
{
    void OnInvoked();
}

/// <param name="DoNotClear">Keeps the listener when the signal's listeners are cleared.</param>
public readonly record struct EventSignalRegisterArgs(bool DoNotClear);
