namespace Vantor;

/// <summary>Raises events when its object starts, is enabled, is disabled or is destroyed.</summary>
public sealed class SceneObjectEvents : Component
{
    private readonly CallbackList<Action<SceneObject>> _destroy = new();
    private readonly CallbackList<Action<SceneObject>> _start = new();
    private readonly CallbackList<Action<SceneObject>> _enable = new();
    private readonly CallbackList<Action<SceneObject>> _disable = new();

    public event Action<SceneObject> onDestroy
    {
        add => _destroy.Add(value);
        remove => _destroy.Remove(value);
    }

    public event Action<SceneObject> onStart
    {
        add => _start.Add(value);
        remove => _start.Remove(value);
    }

    public event Action<SceneObject> onEnable
    {
        add => _enable.Add(value);
        remove => _enable.Remove(value);
    }

    public event Action<SceneObject> onDisable
    {
        add => _disable.Add(value);
        remove => _disable.Remove(value);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _enable.Raise(SceneObject);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _start.Raise(SceneObject);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _disable.Raise(SceneObject);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _destroy.Raise(SceneObject);
    }
}
