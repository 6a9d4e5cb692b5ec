namespace Game;

public sealed class SetCVKBoolOnGameStart : DirezizGameModeBehaviour
{
    /// <summary>The value to write.</summary>
    [Serialized]
    private bool _set;

    [Serialized]
    private VarField<boolCVK, bool> _bool = new();

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _bool.Get(null);
        _bool.Value = _set;
    }
}

/// <summary>Publishes its own object in a variable when the game mode starts.</summary>
public sealed class SetCVKSceneObjectOnStart : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> _sceneobject = new();

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _sceneobject.Get(null);
        _sceneobject.Value = SceneObject;
    }
}

/// <summary>Publishes another object in a variable when the game mode starts.</summary>
public sealed class SetSceneObjectCVKOnStart : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> _object = new();

    [Serialized]
    public SceneObject Object;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _object.Get(null);
        _object.Value = Object;
    }
}
