namespace Game;

/// <summary>Switches another object on whenever a channel is raised. It must itself be active to hear of it.</summary>
public sealed class EnableOnEventRaised : Component
{
    [Serialized]
    private EventSignalContainer _event;

    [Serialized]
    private SceneObject _sceneObject;

    private readonly Action _show;

    public EnableOnEventRaised() => _show = Show;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _event.Register(_show);
    }

    protected override void WhenDisabled()
    {
        _event.Unregister(_show);
        base.WhenDisabled();
    }

    private void Show() => _sceneObject.SetActive(true);
}
