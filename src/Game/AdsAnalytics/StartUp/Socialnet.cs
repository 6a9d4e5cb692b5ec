namespace Game;

internal static class Socialnet
{
    /// <summary>Initializes the service if necessary and activates the app.</summary>
    /// <param name="beforeActivating">Receives whether the service was already initialized; not called on failure.</param>
    public static void Start(Action<bool>? beforeActivating = null, Action? done = null)
    {
        Log.Info("Socialnet Initializing...");
        if (Services.SocialNetwork.IsInitialized)
            Activate(wasInitialized: true);
        else
            Services.SocialNetwork.Initialize(_ => Activate(wasInitialized: false));

        void Activate(bool wasInitialized)
        {
            if (Services.SocialNetwork.IsInitialized)
            {
                beforeActivating?.Invoke(wasInitialized);
                Services.SocialNetwork.Send("activate_app");
            }
            else
            {
                Log.Info("Failed to Initialize the Socialnet SDK");
            }
            done?.Invoke();
        }
    }
}

/// <summary>Starts the social network service when it is created.</summary>
public sealed class SocialnetInitialization : Component
{
    protected override void WhenCreated()
    {
        base.WhenCreated();
        Socialnet.Start(wasInitialized =>
        {
            if (!wasInitialized)
                Log.Info("Socialnet Activating...");
        });
    }
}
