/*
 * Waits for a channel, then takes the store through two steps: requesting a review flow and
 * launching it with the result. Preparation sets up the flag and the service before it starts
 * listening, since the handler uses both.
 */
using System.Collections;

namespace Game;

/// <summary>Requests a store review when its channel is raised, until one request succeeds.</summary>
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

    /// <summary>
    /// A failure in either step leaves the flag unset, so a later raise tries again from the start.
    /// </summary>
    private IEnumerator AskForReview()
    {
        var request = _reviewManager.RequestFlow();
        yield return request;
        if (request.LogIfFailed("RequestReviewInfoObject", this))
            yield break;
        var launch = _reviewManager.LaunchFlow(request.Result);
        yield return launch;
        if (launch.LogIfFailed("LaunchReviewFlow", this))
            yield break;
        Log.Info("Android review successfully asked");
        // Set only after the launch succeeds; from then on OnAskForReview ignores further raises.
        _isAskedForReview.Value = true;
    }
}
