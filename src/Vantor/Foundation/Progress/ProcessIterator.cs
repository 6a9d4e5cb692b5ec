namespace Vantor;

/// <summary>A step run by a <see cref="ProcessIterator"/>.</summary>
public interface IIteratedProcess
{
    void OnIteratedProcess();
}

/// <summary>Runs its processes in order. It is a process itself, so iterators can be nested.</summary>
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
