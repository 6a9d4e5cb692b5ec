namespace Engine;

/// <summary>How a full-screen ad ends, in the order of its buttons.</summary>
public enum AdEnding
{
    Watched,
    ClosedEarly,
    Failed,
}

/// <summary>A placeholder for a full-screen ad. Game time is paused while it shows.</summary>
public sealed class Advertisement : ServiceDialog, IFrameTick
{
    /// <summary>Seconds until it counts as watched and its close button appears.</summary>
    [Serialized]
    private float _duration = 3;

    [Serialized]
    private Text _label;

    [Serialized]
    private Text _countdown;

    [Serialized]
    private Ring _ring;

    [Serialized]
    private Button _close;

    /// <summary>Forfeits the reward, and so is disabled once the ad counts as watched.</summary>
    [Serialized]
    private Button _early;

    private float _elapsed;
    private int _displayedSeconds;

    static Advertisement() => Runtime.OnReset(() => Current = null);

    /// <summary>The ad on screen, so that bots and tests can end it as a player would.</summary>
    public static Advertisement? Current { get; private set; }

    public string Title
    {
        set => _label.Value = value;
    }

    public void End(AdEnding ending) => End((int)ending);

    public void FrameTick()
    {
        _elapsed += Time.UnscaledDelta;
        var remaining = _duration - _elapsed;
        _ring.FillAmount = remaining / _duration;
        var seconds = Math.Max(0, (int)MathF.Ceiling(remaining));
        if (seconds == _displayedSeconds)
            return;
        _displayedSeconds = seconds;
        _countdown.Value = seconds > 0 ? seconds.ToString() : "";
        _close.SceneObject.SetActive(seconds == 0);
        _early.Interactable = seconds > 0;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _close.OnClick.AddListener(() => End(AdEnding.Watched));
        _close.SceneObject.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Current = this;
        Time.IsHeld = true;
    }

    protected override void WhenDisabled()
    {
        Time.IsHeld = false;
        Current = null;
        base.WhenDisabled();
    }
}
