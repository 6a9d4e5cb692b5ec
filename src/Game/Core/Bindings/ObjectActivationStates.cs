namespace Game;

public sealed class RQEnableObjectOnEnterState : MonoStateComponent
{
    [Serialized]
    private SceneObject _object;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _object.SetActive(true);
    }
}

public sealed class RQDisableObjectOnEnterState : MonoStateComponent
{
    [Serialized]
    private SceneObject _object;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _object.SetActive(false);
    }
}

public sealed class RQDisableObjectOnExitState : MonoStateComponent
{
    [Serialized]
    private SceneObject _object;

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (Alive(_object))
            _object.SetActive(false);
    }
}
