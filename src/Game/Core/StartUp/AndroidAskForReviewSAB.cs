using System.Collections;

namespace Game;

/// <summary>Asks for a review when the game thinks it is time, until one was asked successfully.</summary>
public sealed class AndroidAskForReviewSAB : ListeningApplicationBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> _isAskedForReview = new();

    [Serialized]
    private EventSignalContainer _askForReviewEvent;

    private IStoreReview _reviewManager;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _isAskedForReview.Get(null);
        _reviewManager = Services.Review;
        Listen(_askForReviewEvent, OnAskForReview);
    }

    private void OnAskForReview()
    {
        if (!_isAskedForReview.Value)
            StartRoutine(AskForReview());
    }

    private IEnumerator AskForReview()
    {
        var request = _reviewManager.RequestFlow();
        yield return request;
        if (HasFailed(request, "RequestReviewInfoObject"))
            yield break;
        var launch = _reviewManager.LaunchFlow(request.Result);
        yield return launch;
        if (HasFailed(launch, "LaunchReviewFlow"))
            yield break;
        Log.Info("Android review successfully asked");
        _isAskedForReview.Value = true;
    }

    private bool HasFailed(ReviewOperation operation, string name)
    {
        if (operation.Error == ReviewErrorCode.NoError)
            return false;
        Log.Error($"Review operation failed, {name}(), err = {operation.Error}", this);
        return true;
    }
}
