namespace Vantor;

/// <summary>Something that a <see cref="ProcessIterator"/> runs in its turn.</summary>
public interface IIteratedProcess
{
    void OnIteratedProcess();
}

/// <summary>Runs its processes one after another; being one itself, it can stand in another's list.</summary>
public sealed class ProcessIterator : DataAsset, IIteratedProcess
{
    [Serialized]
    private List<IIteratedProcess> _iteratedProcesses = [];

    public void ProcessAll()
    {
        foreach (var process in _iteratedProcesses)
            process.OnIteratedProcess();
    }

    public void OnIteratedProcess() => ProcessAll();
}
