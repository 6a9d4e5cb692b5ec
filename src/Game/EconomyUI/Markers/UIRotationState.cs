namespace Game;

/// <summary>Copies the pitch and yaw of another transform, with an offset.</summary>
public sealed class UIRotationState : MonoStateComponent
{
    [Serialized]
    private VariableField<TransformCVK, Transform> _transformToLookAt = new();

    [Serialized]
    private Transform? _lookingTransform;

    /// <summary>Degrees; z is not used.</summary>
    [Serialized]
    private Vector3 _offset;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _transformToLookAt.Get(VariableBlackboard);
        this.OnUpdate(s => s.Rotate());
    }

    private void Rotate()
    {
        if (Alive(_lookingTransform) && _transformToLookAt.Variable?.Value is { } source && Alive(source))
            _lookingTransform.EulerAngles = (source.EulerAngles + _offset) with { Z = 0 };
        else
            Log.Info(Main.Name + " returning null!!!", Main.Transform.SceneObject);
    }
}
