/*
 * Resolves the camera and the transform from the state's blackboard on enter, then writes the
 * transform to whichever targets are enabled. Both flags may be set; with neither, the state only
 * resolves its fields and finishes. Nothing is restored on exit.
 */
namespace Vantor;

/// <summary>Sets a camera's follow or look-at target, then finishes.</summary>
public sealed class SetTransformCamrig : MonoStateComponent
{
    [Serialized]
    private VariableField<CamrigVirtualCameraCVK, VirtualCamera> _camrigCamera = new();

    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _transform = new();

    [Serialized]
    private bool _toFollow;

    [Serialized]
    private bool _toLookAt;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _camrigCamera.Get(VariableBlackboard);
        _transform.Get(VariableBlackboard);
        if (_toFollow)
            _camrigCamera.Value!.Follow = _transform.Value;
        if (_toLookAt)
            _camrigCamera.Value!.LookAt = _transform.Value;
        FinishIfNot();
    }
}
