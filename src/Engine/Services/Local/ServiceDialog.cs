namespace Engine;

/// <summary>A modal panel that closes through one of its buttons. It survives scene changes.</summary>
public class ServiceDialog : Component
{
    /// <summary>Each button closes the dialog with its index as the result.</summary>
    [Serialized]
    private List<Button> _buttons = [];

    /// <summary>Raised once, with the pressed button's index, after the dialog has closed.</summary>
    public event Action<int>? Ended;

    /// <summary>Opens a dialog from a template; null if the template doesn't exist.</summary>
    public static ServiceDialog? Open(string template) => Open<ServiceDialog>(template);

    internal static T? Open<T>(string template)
        where T : ServiceDialog
    {
        if (Resources.Load<T>(template) is not { } source)
        {
            Log.Error($"There is no dialog {template}");
            return null;
        }
        var dialog = Instantiate(source);
        Scenes.Keep(dialog.SceneObject);
        return dialog;
    }

    /// <summary>Closes the dialog as if the button at that index had been pressed.</summary>
    public void End(int result)
    {
        if (IsDestroyPending)
            return;
        SceneObject.SetActive(false);
        Destroy(SceneObject);
        Ended?.Invoke(result);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        for (var i = 0; i < _buttons.Count; i++)
        {
            var result = i;
            _buttons[i].OnClick.AddListener(() => End(result));
        }
    }
}
