using System.Collections;

namespace Game;

/// <summary>Leaves the cave: for the next level when it was opened after one, else for the page it was opened from.</summary>
public sealed class CaveSceneExitButton : Component
{
    /// <summary>Above this level number, a player who can finish the rocket cannot leave the cave.</summary>
    private const int LastLevelWithExit = 36;
    private const float FadeSeconds = 1;

    [Serialized]
    private EventSignalContainer _nextLevel;

    [Serialized]
    private EventSignalContainer _fadeInEvent;

    [Serialized]
    private EventSignalContainer _fadeOutEvent;

    [Serialized]
    private VarField<boolCVK, bool> CaveSceneOpened = new();

    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> CaveScene = new();

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    /// <summary>Holds all controls of the cave.</summary>
    [Serialized]
    private CanvasGroup _screen;

    private bool _isLeaving;

    /// <summary>Runs on the static updater, because it deactivates this object.</summary>
    public void ExitButton()
    {
        if (!_isLeaving)
            StaticUpdater.StartStaticCoroutine(Leave(RocketShopHandler.Instance!));
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        GetComponent<Button>()?.Enabled = true;
        _levelIndex.Get(null);
        if (_levelIndex.Value + 1 <= LastLevelWithExit || RocketShopHandler.Instance is not { CanBuyAllMissing: true })
            return;
        Log.Info("ExitButton");
        SceneObject.SetActive(false);
    }

    private IEnumerator Leave(RocketShopHandler shop)
    {
        _isLeaving = true;
        CaveSceneOpened.Get(null);
        CaveScene.Get(null);
        GetComponent<Button>()?.Enabled = false;
        // Otherwise an impatient player still buys a piece during the fade.
        _screen.BlocksRaycasts = false;
        AdRequestProvider.TryShowBanner(default);
        if (shop.LoadNextLevelOnCloseTrigger)
        {
            shop.LoadNextLevelOnCloseTrigger = false;
            _nextLevel.Raise();
            // Unloading the level also hides the cave. It can be reopened soon after, and must keep its exit then.
            for (var time = 0f; time < FadeSeconds && CaveScene.Value.ActiveSelf; time += Time.Delta)
                yield return null;
            CaveScene.Value.SetActive(false);
        }
        else
        {
            _fadeOutEvent.Raise();
            yield return Yielders.Get(FadeSeconds);
            _fadeInEvent.Raise();
            CaveScene.Value.SetActive(false);
            shop.OpenPreviousPanel();
            yield return Yielders.Get(FadeSeconds);
        }
        shop.NotifyClose();
        CaveSceneOpened.Value = false;
        SceneObject.SetActive(false);
        _screen.BlocksRaycasts = true;
        _isLeaving = false;
    }
}
