/*
 * Each state switches one serialized object at a single edge of its life, either enter or exit.
 * None remembers the earlier activity, so nothing is restored afterwards.
 */
namespace Game;

public sealed class RQEnableObjectOnEnterState : MonoStateComponent
{
    /// <summary>Active from the state's enter on; its exit changes nothing.</summary>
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
    /// <summary>Inactive from the state's exit on.</summary>
    [Serialized]
    private SceneObject _object;

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // The object may have been destroyed while the state was active, so it is checked first.
        if (Alive(_object))
            _object.SetActive(false);
    }
}
