using System.Collections;

namespace Game;

/// <summary>Runs several steps as one, with its own timeout in addition to theirs.</summary>
public sealed class InitializeProcessList : InitializeProcess
{
    [Serialized]
    private List<InitializeProcess> _processes = [];

    protected override void OnProcess() => StaticUpdater.StartStaticCoroutine(Run());

    private IEnumerator Run()
    {
        foreach (var wait in RunAll(_processes, Blackboard))
            yield return wait;
        TryNotifyFinished();
    }
}
