namespace Game;

/// <summary>Base of the singletons that expose global variables through static properties.</summary>
public abstract class StatusProvider<T> : InjectionPersistentSingleton<T>
    where T : StatusProvider<T>
{
    /// <summary>Before the application is injected, this logs an error and returns null.</summary>
    protected static T? Injected
    {
        get
        {
            if (instance is { IsInjected: true } provider)
                return provider;
            Log.Error("Invalid info may be sent!");
            return null;
        }
    }
}
