/*
 * Runs its steps in list order after dropping its own entry, which would recurse, and tells a step
 * whether this list runs it.
 */
namespace Vantor;

/// <summary>Runs several authoring steps in order.</summary>
public sealed class ListAutomatable : PrefabAutomatable
{
    [Serialized]
    private List<PrefabAutomatable> _automatables = [];

    internal bool Runs(PrefabAutomatable step) => step != this && _automatables.Contains(step);

    protected override void OnRun()
    {
        base.OnRun();
        _automatables.Remove(this);
        foreach (var step in _automatables)
            step.Run();
    }
}
