namespace Vantor;

/// <summary>
/// An authoring step that prepares an object when it is loaded. The component destroys itself during play.
/// </summary>
public abstract class PrefabAutomatable : Component, IAuthoringStep
{
    [Serialized]
    private bool _dontDestroyOnAwake;

    public void Run() => OnRun();

    /// <summary>A step that a list in the same tree runs doesn't also run by itself.</summary>
    void IAuthoringStep.Author()
    {
        if (!Transform.Root.GetComponentsInChildren<ListAutomatable>(true).Any(list => list.Runs(this)))
            Run();
    }

    protected virtual void OnRun() { }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!_dontDestroyOnAwake)
            Destroy(this);
    }
}
