/*
 * Turns a tracking response into a flag on this asset and a true variable on the blackboard, then
 * starts the analytics. InitializeMetricon assigns the blackboard and the step to finish; while
 * they are null, the flag is still set and the analytics still start.
 */
namespace Game;

/// <summary>Records the tracking response, starts the game analytics and finishes the start-up step that waits for it.</summary>
public sealed class MetriconSOATTListener : DataAsset, ITrackingListener
{
    [Serialized]
    private boolCVK? _notDeterminedCVK;

    [Serialized]
    private boolCVK? _restrictedCVK;

    [Serialized]
    private boolCVK? _deniedCVK;

    [Serialized]
    private boolCVK? _authorizedCVK;

    public InitializeProcess? Process { get; set; }

    public IVariableBlackboard? RuntimeInitializerBlackboard { get; set; }

    public bool NotDetermined { get; set; }

    public bool Restricted { get; set; }

    public bool Denied { get; set; }

    public bool Authorized { get; set; }

    public void OnTrackingResponse(TrackingResponse response)
    {
        Log.Info("Metricon ATT: " + ITrackingListener.Describe(response));
        Log.Info("Metricon IOS Initialization");
        // Stays null if no case matches or the matching key field is unset, and then nothing is
        // written to the blackboard. Denied, for example, picks _deniedCVK.
        boolCVK? key = null;
        switch (response)
        {
            case TrackingResponse.NotDetermined:
                (key, NotDetermined) = (_notDeterminedCVK, true);
                break;
            case TrackingResponse.Restricted:
                (key, Restricted) = (_restrictedCVK, true);
                break;
            case TrackingResponse.Denied:
                (key, Denied) = (_deniedCVK, true);
                break;
            case TrackingResponse.Authorized:
                (key, Authorized) = (_authorizedCVK, true);
                break;
        }
        if (key is not null)
            RuntimeInitializerBlackboard?.SetValueOrCreateNewAndSet(key, key.CreateVariable(true));
        Services.Analytics.Initialize();
        // Comes last, so the response is already recorded when the start-up moves on.
        Process?.TryNotifyFinished();
    }
}
