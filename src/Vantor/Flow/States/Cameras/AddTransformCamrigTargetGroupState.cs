/*
 * Resolves both fields on enter, adds the transform to the group with the given weight and radius,
 * and finishes at once. The exit handler reads the fields without resolving them again.
 */
namespace Vantor;

/// <summary>Adds a transform to a camera target group.</summary>
public sealed class AddTransformCamrigTargetGroupState : MonoStateComponent
{
    [Serialized]
    private VariableField<CamrigTargetGroupCVK, CameraTargetGroup> _targetGroup = new();

    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _transform = new();

    [Serialized]
    private float _weight;

    [Serialized]
    private float _radius;

    /// <summary>
    /// When false, the member stays in the group after this state exits.
    /// </summary>
    [Serialized]
    private bool _alsoRemoveAtExit;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _targetGroup.Get(VariableBlackboard);
        _transform.Get(VariableBlackboard);
        _targetGroup.Value!.AddMember(_transform.Value!, _weight, _radius);
        FinishIfNot();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        if (_alsoRemoveAtExit)
            _targetGroup.Value!.RemoveMember(_transform.Value!);
    }
}
