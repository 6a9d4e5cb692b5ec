namespace Vantor;

/// <summary>
/// Stores an object's position or direction, once or every frame. The transform field takes precedence over the scene
/// object field.
/// </summary>
public abstract class GetTransformState : SteppingState
{
    [Serialized]
    private VarField<TransformCVK, Transform> _transformValue = new();

    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> _sceneObjectValue = new();

    [Serialized]
    private VarField<Vector3CVK, Vector3> _storedValue = new();

    /// <summary>Updates every frame instead of finishing after one write.</summary>
    [Serialized]
    private bool _update;

    protected VarField<Vector3CVK, Vector3> Stored => _storedValue;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _transformValue.Get(VariableBlackboard);
        _sceneObjectValue.Get(VariableBlackboard);
        _storedValue.Get(VariableBlackboard);
        Step();
        if (!_update)
            FinishIfNot();
        else if (Alive(_transformValue.Value) || Alive(_sceneObjectValue.Value))
            StartSteps(UpdateMode.Update);
    }

    protected override void Step()
    {
        if (_transformValue.Value is { } transform && Alive(transform))
            Store(transform);
        else if (_sceneObjectValue.Value is { } sceneObject && Alive(sceneObject))
            Store(sceneObject);
    }

    protected abstract void Store(Transform transform);

    protected virtual void Store(SceneObject sceneObject) => Store(sceneObject.Transform);
}

public sealed class GetTransformPositionState : GetTransformState
{
    protected override void Store(Transform transform) => Stored.Value = transform.Position;
}

/// <summary>Writes only to a resolved variable, never to the field's default.</summary>
public sealed class GetTransformForwardState : GetTransformState
{
    protected override void Store(Transform transform)
    {
        if (Stored.Variable is { } variable)
            variable.Value = transform.Forward;
    }

    protected override void Store(SceneObject sceneObject)
    {
        base.Store(sceneObject);
        Log.Info($"T forward : {sceneObject.Transform.Forward} variable {Stored.Variable?.Value}", this);
    }
}
