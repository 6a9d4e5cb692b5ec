namespace Engine;

/// <summary>Collects the options that the in-game console shows. Adding one costs nothing until the console opens.</summary>
public static class DebugConsole
{
    private static readonly List<object> ContainerList = [];
    private static readonly List<DebugOption> OptionList = [];

    static DebugConsole() =>
        Runtime.OnReset(() =>
        {
            ContainerList.Clear();
            OptionList.Clear();
        });

    /// <summary>Objects whose public properties become options and whose parameterless methods become buttons.</summary>
    public static IReadOnlyList<object> Containers => ContainerList;

    public static IReadOnlyList<DebugOption> Options => OptionList;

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
