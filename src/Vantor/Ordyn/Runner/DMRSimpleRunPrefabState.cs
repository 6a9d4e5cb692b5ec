namespace Vantor;

/// <summary>Requests a template's start on enter and its cancel on exit, through keyed events.</summary>
public sealed class DMRSimpleRunPrefabState : MonoStateComponent
{
    [Serialized]
    private DMRPrefabRequester _requester = new();

    [Serialized]
    private SceneObject? _prefab;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (Alive(_prefab))
            _requester.RequestStart(Main, _prefab);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (Alive(_prefab))
            _requester.RequestCancel(Main, _prefab);
    }
}
