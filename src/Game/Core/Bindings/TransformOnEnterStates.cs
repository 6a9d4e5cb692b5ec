/*
 * Three states change a transform once on enter. The two that move an object leave it there, while
 * the scaling state undoes its change on exit.
 */
namespace Game;

/// <summary>Moves an object to a transform from the main's blackboard.</summary>
public sealed class RQChangeObjectPositionOnEnterState : MonoStateComponent
{
    [Serialized]
    private SceneObject _object;

    [Serialized]
    private VarField<TransformCVK, Transform> _spawnPosition = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _spawnPosition.Get(Main.GetBlackboard());
        // Without a transform under the key, the object stays where it is.
        if (_spawnPosition.Value is { } spawn)
            _object.Transform.Position = spawn.Position;
    }
}

/// <summary>Moves an object to a world position.</summary>
public sealed class SetPositonOnEnter : MonoStateComponent
{
    [Serialized]
    private Vector3 _position;

    [Serialized]
    private SceneObject _sceneObject;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _sceneObject.Transform.Position = _position;
    }
}

/// <summary>Scales a transform until the exit.</summary>
public sealed class RQOnEnterMultiplySizeState : MonoStateComponent
{
    [Serialized]
    private Transform _transform;

    /// <summary>Multiplies the default scale.</summary>
    [Serialized]
    private float _factor = 1;

    private Vector3 _defaultSize;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Captured anew on each enter, before scaling, so repeated entries do not compound: (2, 2,
        // 2) with factor 1.5 becomes (3, 3, 3) and returns to (2, 2, 2).
        _defaultSize = _transform.LocalScale;
        _transform.LocalScale = _defaultSize * _factor;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Overwrites scale changes made by others in the meantime.
        _transform.LocalScale = _defaultSize;
    }
}
