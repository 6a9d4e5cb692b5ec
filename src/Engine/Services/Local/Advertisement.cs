namespace Engine;

/// <summary>How an ad that fills the screen goes away; the order is that of the buttons.</summary>
public enum AdEnding
{
    Watched,
    ClosedEarly,
    Failed,
}

/// <summary>A picture in an ad's place. The game's time stands still behind it.</summary>
public sealed class Advertisement : ServiceDialog, IFrameTick
{
    /// <summary>Seconds after which it counts as watched and may be closed by its sign.</summary>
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

    private float _shown;
    private int _recorded;

    static Advertisement() => Runtime.OnReset(() => Current = null);

    /// <summary>The ad on the screen, for those who play by themselves: end it as a player would.</summary>
    public static Advertisement? Current { get; private set; }

    public string Title
    {
        set => _label.Value = value;
    }

    public void End(AdEnding ending) => End((int)ending);

    public void FrameTick()
    {
        _shown += Time.UnscaledDelta;
        var left = _duration - _shown;
        _ring.FillAmount = left / _duration;
        var seconds = Math.Max(0, (int)MathF.Ceiling(left));
        if (seconds == _recorded)
            return;
        _recorded = seconds;
        _countdown.Value = seconds > 0 ? seconds.ToString() : "";
        _close.SceneObject.SetActive(seconds == 0);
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
