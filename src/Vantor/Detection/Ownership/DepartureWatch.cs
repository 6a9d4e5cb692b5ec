namespace Vantor;

/// <summary>
/// Reports detected mains that are destroyed or return to their pool, because neither raises an exit contact.
/// </summary>
internal sealed class DepartureWatch
{
    private readonly Action<IMainBehaviour> _onDestroyed;
    private readonly Action<SceneObject> _onPooled;

    public DepartureWatch(Action<IMainBehaviour> departed) =>
        (_onDestroyed, _onPooled) = (departed, member => departed(member.GetComponent<IMainBehaviour>()!));

    public void Start(IMainBehaviour main)
    {
        main.onDestroyMain += _onDestroyed;
        main.GetComponent<ISceneObjectPoolMember>()?.PoolMembership.onReturnPool += _onPooled;
    }

    public void Stop(IMainBehaviour main)
    {
        main.onDestroyMain -= _onDestroyed;
        main.GetComponent<ISceneObjectPoolMember>()?.PoolMembership.onReturnPool -= _onPooled;
    }

    public void StopAll(IEnumerable<IMainBehaviour> mains)
    {
        foreach (var main in mains)
            Stop(main);
    }
}
