namespace Vantor;

/// <summary>A step that prepares an authored object when it is loaded. In play the component removes itself.</summary>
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
