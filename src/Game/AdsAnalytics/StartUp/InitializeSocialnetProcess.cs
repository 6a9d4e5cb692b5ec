/*
 * Runs the social network service as a start-up step; Socialnet.Start calls TryNotifyFinished even
 * on failure, so a failed service doesn't hold the step up.
 */
namespace Game;

public sealed class InitializeSocialnetProcess : InitializeProcess
{
    /// <summary>Whether tracking was authorized; only an iPhone asks.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _attAuthorized = new(VariableFieldOptions.Direct);

    [Serialized]
    private boolCVK? _isSocialnetInitializedCVK;

    protected override void OnProcess()
    {
        _attAuthorized.Get(Blackboard);
        Socialnet.Start(OnInitialized, TryNotifyFinished);
    }

    /// <summary>
    /// Runs only on success, just before activation; wasInitialized changes the log text, not the
    /// flag.
    /// </summary>
    private void OnInitialized(bool wasInitialized)
    {
        if (_isSocialnetInitializedCVK is not null)
            Blackboard?.SetValueOrCreateNewAndSet(_isSocialnetInitializedCVK, true);
        Log.Info(wasInitialized ? "Socialnet was already initialized, activating..." : "Socialnet Activating...");
    }
}
