namespace Vantor;

/// <summary>Raises an event when the global instance of a template is destroyed.</summary>
public sealed class GlobalPrefabInstance : Component
{
    public SceneObject Prefab;

    private readonly CallbackList<Action<GlobalPrefabInstance>> _destroyed = new();

    public event Action<GlobalPrefabInstance> onDestroyed
    {
        add => _destroyed.Add(value);
        remove => _destroyed.Remove(value);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _destroyed.Raise(this);
    }

    /// <summary>The instance of an inactive template may never become active.</summary>
    protected override void WhenDiscarded()
    {
        base.WhenDiscarded();
        _destroyed.Raise(this);
    }
}
