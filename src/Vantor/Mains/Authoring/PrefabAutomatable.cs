namespace Vantor;

/// <summary>
/// An authoring step that prepares an object when it is loaded. The component destroys itself during play.
/// </summary>
public abstract class PrefabAutomatable : Component, IAuthoringStep
{
    [Serialized]
    private bool _dontDestroyOnAwake;

    public void Run() => OnRun();

    void IAuthoringStep.Author() => Run();

    protected virtual void OnRun() { }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!_dontDestroyOnAwake)
            Destroy(this);
    }
}
