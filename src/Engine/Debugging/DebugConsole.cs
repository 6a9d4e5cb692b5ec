namespace Engine;

/// <summary>Collects the options that the in-game console shows. Adding one costs nothing until the console opens.</summary>
public static class DebugConsole
{
    private static readonly List<object> ContainerList = [];
    private static readonly List<DebugOption> OptionList = [];
    private static DebugConsoleView? _view;

    static DebugConsole() =>
        Runtime.OnReset(() =>
        {
            ContainerList.Clear();
            OptionList.Clear();
            _view = null;
        });

    /// <summary>
    /// Objects whose public properties become options and whose public parameterless methods become buttons.
    /// A DisplayName attribute on the class gives the title.
    /// </summary>
    public static IReadOnlyList<object> Containers => ContainerList;

    public static IReadOnlyList<DebugOption> Options => OptionList;

    public static bool IsOpen => _view is { IsDestroyPending: false };

    /// <summary>Opens on the options tab.</summary>
    public static void Open()
    {
        if (!IsOpen)
            _view = ServiceDialog.Open<DebugConsoleView>("Services/Console/Panel");
    }

    public static void Close() => _view?.End(0);

    public static void AddOptionContainer(object container)
    {
        if (!ContainerList.Contains(container))
            ContainerList.Add(container);
    }

    public static void RemoveOptionContainer(object container) => ContainerList.Remove(container);

    /// <summary>Replaces an earlier option of the same name.</summary>
    public static void AddOption(DebugOption? option)
    {
        if (option is null)
            return;
        OptionList.RemoveAll(other => other.Name == option.Name);
        OptionList.Add(option);
    }
}
