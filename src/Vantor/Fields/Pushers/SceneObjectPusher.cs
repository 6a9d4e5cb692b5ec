/*
 * Pushes one scene object through GlobalPush, with a flag that ties each removal to an earlier
 * successful push.
 */
namespace Vantor;

/// <summary>Keeps a scene object in a global list for the lifetime of this component.</summary>
public sealed class SceneObjectPusher : Component
{
    [Serialized]
    private BlackboardKey? _blackboardKey;

    [Serialized]
    private SceneObject? _sceneObject;

    [Serialized]
    private IListSceneObjectCVK _sceneObjectListCVK;

    private bool _isPushed;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        TryPush();
    }

    protected override void WhenDestroyed()
    {
        TryRemove();
        base.WhenDestroyed();
    }

    /// <summary>
    /// Without a blackboard the flag stays false, so a later call retries.
    /// </summary>
    public void TryPush() =>
        _isPushed = _isPushed || GlobalPush.Add(_blackboardKey, _sceneObjectListCVK, [_sceneObject]);

    /// <summary>
    /// A failed removal keeps the flag set, so it can be repeated.
    /// </summary>
    public void TryRemove() =>
        _isPushed = _isPushed && !GlobalPush.Remove(_blackboardKey, _sceneObjectListCVK, [_sceneObject]);
}
