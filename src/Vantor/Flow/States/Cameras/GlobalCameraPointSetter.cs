namespace Vantor;

/// <summary>
/// Sets a camera's follow and look-at targets from the objects that each level publishes in a global blackboard.
/// </summary>
public sealed class GlobalCameraPointSetter : DirezizGameModeBehaviour
{
    [Serialized]
    private VirtualCamera _virtualCamera;

    [Serialized]
    private BlackboardKey _globalBBKey;

    /// <summary>The variable that holds the follow target.</summary>
    [Serialized]
    private SceneObjectCVK _pointCVK;

    [Serialized]
    private SceneObjectCVK _lookAtCVK;

    public override void OnGameModeGreet(bool wasGreet)
    {
        base.OnGameModeGreet(wasGreet);
        var points =
            GlobalBlackboardKeeper.Get(_globalBBKey)
            ?? throw new InvalidOperationException($"No global blackboard {_globalBBKey.Name} holds camera points.");
        _virtualCamera.Follow = _pointCVK.Get(points)!.Value.Transform;
        _virtualCamera.LookAt = _lookAtCVK.Get(points)!.Value.Transform;
    }
}
