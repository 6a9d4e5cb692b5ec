namespace Game;

/// <summary>Launches the finished rocket, and leaves the cave when the flight ends.</summary>
public sealed class RocketLaunchButton : Component
{
    [Serialized]
    private Animator RocketAnimator;

    [Serialized]
    private Animator RocketLaunchButtonAnimator;

    [Serialized]
    private RocketPiecesParent RocketPiecesParent;

    [Serialized]
    private VarField<boolCVK, bool> _completedAllpieces = new();

    [Serialized]
    private VarField<boolCVK, bool> _wasLaunched = new();

    /// <summary>Its last cue calls <see cref="EndFlight"/>.</summary>
    [Serialized]
    private Director _flight;

    [Serialized]
    private EventSignalContainer _rocketLaunchCompleted;

    [Serialized]
    private CaveSceneExitButton _exit;

    public void LaunchRocket()
    {
        if (!_completedAllpieces.Value)
            return;
        RocketPiecesParent.UpdatePieces();
        RocketAnimator.SetTrigger("LaunchRocket");
        RocketLaunchButtonAnimator.SetTrigger("ButtonPressed");
        _flight.Play();
    }

    public void EndFlight()
    {
        _wasLaunched.Value = true;
        var shop = RocketShopHandler.Instance!;
        if (!shop.LoadNextLevelOnCloseTrigger)
        {
            // Opened from the start page: no level has ended, so there is no next level to request.
            _exit.ExitButton();
            return;
        }
        shop.LoadNextLevelOnCloseTrigger = false;
        shop.LaunchRocket();
        shop.NotifyClose();
        _rocketLaunchCompleted.Raise();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _completedAllpieces.Get(null);
        _wasLaunched.Get(null);
    }
}
