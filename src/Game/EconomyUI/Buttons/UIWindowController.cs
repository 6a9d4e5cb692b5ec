namespace Game;

/// <summary>Opens and closes windows on one kind of click. Closing one lets time run again.</summary>
public sealed class UIWindowController : ClickTypeHandler
{
    [Serialized]
    private ClickType clickType;

    [Serialized]
    private bool StartTimeWhenClick;

    [Serialized]
    private SceneObject[] PopUpWindows = [];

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
