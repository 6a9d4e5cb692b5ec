namespace Game;

/// <summary>Lets a pointer-click handler also respond to keyboard and pad, without acting twice on a mouse click.</summary>
public static class ButtonPress
{
    /// <summary>Subscribes to the button on the component's object, if it has one. Call it once.</summary>
    public static void OnButtonPress(this Component component, Action action) =>
        component.GetComponent<Button>()?.OnClick.AddListener(action);

    /// <summary>For the pointer-click handler: acts only if no button reports the same click.</summary>
    public static void ClickWithoutButton(this Component component, Action action)
    {
        if (component.GetComponent<Button>() is null)
            action();
    }
}
