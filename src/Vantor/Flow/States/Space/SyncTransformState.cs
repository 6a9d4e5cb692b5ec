namespace Vantor;

/// <summary>Makes one object follow another while it runs.</summary>
public sealed class SyncTransformState : SteppingState
{
    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> followedSceneObjectCVK = new();

    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> followingSceneObjectCVK = new();

    [Serialized]
    private VarField<boolCVK, bool> _updatePosition = new();

    [Serialized]
    private VarField<boolCVK, bool> _updateRotation = new();

    [Serialized]
    private VarField<boolCVK, bool> _smooth = new();

    /// <summary>Fraction of the remaining distance covered per second when smoothing.</summary>
    [Serialized]
    private VarField<floatCVK, float> _smoothUpdateSpeed = new();

    /// <summary>Preserves the follower's local offset from the followed object, measured on enter.</summary>
    [Serialized]
    private bool _keepPositionOffset;

    [Serialized]
    private UpdateMode _updateType;

    private Vector3 _startOffset;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        followedSceneObjectCVK.Get(_variableBlackboard);
        followingSceneObjectCVK.Get(_variableBlackboard);
        _updatePosition.Get(_variableBlackboard);
        _updateRotation.Get(_variableBlackboard);
        _smooth.Get(_variableBlackboard);
        _smoothUpdateSpeed.Get(_variableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _startOffset = followedSceneObjectCVK.Value.Transform.InverseTransformPoint(
            followingSceneObjectCVK.Value.Transform.Position
        );
        StartSteps(_updateType);
    }

    protected override void Step()
    {
        var followed = followedSceneObjectCVK.Value.Transform;
        var follower = followingSceneObjectCVK.Value.Transform;
        var fraction = _smooth.Value ? Math.Clamp(_smoothUpdateSpeed.Value * Time.Delta, 0, 1) : 1;
        if (_updatePosition.Value)
        {
            var target = _keepPositionOffset ? followed.TransformPoint(_startOffset) : followed.Position;
            follower.Position = Vector3.Lerp(follower.Position, target, fraction);
        }
        if (_updateRotation.Value)
            follower.Rotation = Quaternion.Lerp(follower.Rotation, followed.Rotation, fraction);
    }
}
