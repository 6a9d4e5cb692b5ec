/*
 * While the state is active, a signal leads to TryAskForReview, which shows the prompt if its
 * conditions hold. Either button ends in Answer, which hides the prompt and sets the shared flag;
 * a yes then runs the review routine, which requests the flow and launches it. Leaving the state
 * hides an open prompt without counting as an answer.
 */
using System.Collections;

namespace Game;

/// <summary>Asks once whether the player wants to rate the game, and starts the store's review flow on a yes.</summary>
public sealed class TryAskForReviewState : InitializedMonoStateComponent
{
    private const int AskAtLevelCount = 3;

    [Serialized]
    private EventSignalContainer _tryAskForReviewEvent;

    /// <summary>Set by either answer.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _askedForReview = new();

    [Serialized]
    private SceneObject _askForReviewCanvas;

    [Serialized]
    private Button _yesButton;

    [Serialized]
    private Button _noButton;

    [Serialized]
    private BlackboardKey ProgressionBlackboardKey;

    /// <summary>The prompt shows only while this variable is exactly 3.</summary>
    [Serialized]
    private intCVK LevelCountCVK;

    private IStoreReview _reviewManager;
    /// <summary>
    /// True exactly while this state has the prompt open; ShowPrompt keeps it in step with the
    /// canvas.
    /// </summary>
    private bool _askingForReview;
    /// <summary>
    /// Set when the prompt is shown and not reset, so this instance asks once even if the player
    /// leaves without answering. It also keeps the click handlers from being added again.
    /// </summary>
    private bool requested;

    public void TryAskForReview()
    {
        // A missing level variable compares as null, which differs from 3, so nothing is shown.
        if (
            _askedForReview.Value
            || requested
            || LevelCountCVK.GetGlobal(ProgressionBlackboardKey)?.Value != AskAtLevelCount
        )
            return;
        Log.Info("App review requested");
        requested = true;
        ShowPrompt(true);
        this.OnClick(_yesButton, s => s.Answer(wantsToRate: true));
        this.OnClick(_noButton, s => s.Answer(wantsToRate: false));
    }

    /// <summary>
    /// Starts the flow directly, without checking or setting the flag.
    /// </summary>
    public void DisplayReview() => StartRoutine(Review());

    protected override void OnInitialize(IScriptableObjectPool? pool) => _reviewManager = Services.Review;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Resolved before subscribing, because the handler reads its Value.
        _askedForReview.Get(VariableBlackboard);
        this.Subscribe(_tryAskForReviewEvent, s => s.TryAskForReview());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (_askingForReview)
            ShowPrompt(false);
    }

    private void ShowPrompt(bool isShown) => _askForReviewCanvas.SetActive(_askingForReview = isShown);

    private void Answer(bool wantsToRate)
    {
        // Only the first click counts, as the prompt is already closed for a second one.
        if (!_askingForReview)
            return;
        ShowPrompt(false);
        _askedForReview.Value = true;
        if (wantsToRate)
            DisplayReview();
    }

    /// <summary>The flow is launched even if the request failed.</summary>
    private IEnumerator Review()
    {
        VDebug.Log("RequestReviewInfoObject");
        var request = _reviewManager.RequestFlow();
        // Result is read only after the request has finished, so the wait can't be dropped.
        yield return request;
        if (!request.LogIfFailed("RequestReviewInfoObject", this))
            VDebug.Log("RequestReviewInfoObject-End " + request.Result);
        VDebug.Log("LaunchReviewFlow");
        var launch = _reviewManager.LaunchFlow(request.Result);
        yield return launch;
        if (!launch.LogIfFailed("LaunchReviewFlow", this))
            VDebug.Log("LaunchReviewFlow-End");
    }
}
