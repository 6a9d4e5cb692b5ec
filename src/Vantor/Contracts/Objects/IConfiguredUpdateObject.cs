namespace Vantor;

/// <summary>Runs actions in named update groups.</summary>
public interface IConfiguredUpdateObject : ICastableInterface
{
    void RegisterConfiguredUpdate(string tag, UpdateArgs args, Action action);

    void UnregisterConfiguredUpdate(string tag, Action action);
}

/// <summary>Owns the update groups and runs them in their configured order.</summary>
public interface IConfiguredUpdateBehaviour : IConfiguredUpdateObject
{
    void InitializeIfNot();
}

/// <summary>Identifies the subscriber of an update group.</summary>
public record struct UpdateArgs(string UpdateName);
