namespace Game;

/// <summary>Opens and closes windows on one kind of click. Closing one unpauses the game.</summary>
public sealed class UIWindowController : ClickTypeHandler
{
    [Serialized]
    private ClickType clickType;

    /// <summary>Set the time scale to 1 even when no window is closed.</summary>
    [Serialized]
    private bool StartTimeWhenClick;

    /// <summary>Activated by the click.</summary>
    [Serialized]
    private SceneObject[] PopUpWindows = [];

    /// <summary>Deactivated by the click.</summary>
    [Serialized]
    private SceneObject[] CloseWindows = [];

    protected override ClickType ActsOn => clickType;

    public override void TaskOnClick()
    {
        PopUpWindows.SetActiveAll(true);
        if (CloseWindows.Length > 0 || StartTimeWhenClick)
            Time.Scale = 1;
        CloseWindows.SetActiveAll(false);
    }
}
