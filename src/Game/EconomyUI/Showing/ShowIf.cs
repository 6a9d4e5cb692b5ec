namespace Game;

/// <summary>Shows an object only while all of the given global flags are true. Put it on another object, usually the parent.</summary>
public sealed class ShowIf : Component
{
    [Serialized]
    private List<VarField<boolCVK, bool>> _flags = [];

    [Serialized]
    private SceneObject _sceneObject;

    private readonly VariableSubscriptions<bool> _subscriptions;

    public ShowIf() => _subscriptions = new(_ => Refresh());

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        foreach (var flag in _flags)
            _subscriptions.Subscribe(flag.Get(null));
        Refresh();
    }

    protected override void WhenDisabled()
    {
        _subscriptions.UnsubscribeAll();
        base.WhenDisabled();
    }

    private void Refresh() => _sceneObject.SetActive(_flags.TrueForAll(flag => flag.Value));
}
