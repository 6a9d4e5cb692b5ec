namespace Engine;

/// <summary>A panel over everything else that ends with one of its buttons. It outlives scene changes.</summary>
public class ServiceDialog : Component
{
    /// <summary>Each ends the dialog with its own number.</summary>
    [Serialized]
    private List<Button> _answers = [];

    /// <summary>Raised once, with the number of the answer, when the dialog has gone.</summary>
    public event Action<int>? Ended;

    /// <summary>Opens the dialog of a template; none when content has no such template.</summary>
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

    /// <summary>Does what a press on the button of that number does.</summary>
    public void End(int answer)
    {
        if (IsDestroyPending)
            return;
        SceneObject.SetActive(false);
        Destroy(SceneObject);
        Ended?.Invoke(answer);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        for (var i = 0; i < _answers.Count; i++)
        {
            var answer = i;
            _answers[i].OnClick.AddListener(() => End(answer));
        }
    }
}
