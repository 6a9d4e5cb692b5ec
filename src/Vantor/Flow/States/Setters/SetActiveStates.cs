namespace Vantor;

/// <summary>Activates or deactivates an object, and optionally restores it on exit.</summary>
public sealed class OnEnterSetActiveSceneObject : MonoStateComponent
{
    /// <summary>The object to switch.</summary>
    [Serialized]
    private SceneObject _sceneObject;

    /// <summary>True activates the object, false deactivates it.</summary>
    [Serialized]
    private bool _isActive;

    /// <summary>Restores the previous active state on exit.</summary>
    [Serialized]
    private bool _onExitReturnDefaultValue;

    [Serialized]
    private bool _finishAfter;

    private bool _defaultValue;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _defaultValue = _sceneObject.ActiveSelf;
        _sceneObject.SetActive(_isActive);
        if (_finishAfter)
            FinishIfNot();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (_onExitReturnDefaultValue)
            _sceneObject.SetActive(_defaultValue);
    }
}

/// <summary>Activates or deactivates several objects.</summary>
public sealed class OnEnterSetActiveSceneObjectList : MonoStateComponent
{
    [Serialized]
    private List<SceneObject> _sceneObjects = [];

    [Serialized]
    private bool _isActive;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        foreach (var sceneObject in _sceneObjects)
            sceneObject.SetActive(_isActive);
    }
}

/// <summary>Activates or deactivates the object stored in a variable, then finishes.</summary>
public sealed class OnEnterSetActiveSceneObjectVariable : MonoStateComponent
{
    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> _sceneObject = new();

    [Serialized]
    private bool _isActive;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _sceneObject.Get(VariableBlackboard);
        _sceneObject.Value.SetActive(_isActive);
        FinishIfNot();
    }
}
