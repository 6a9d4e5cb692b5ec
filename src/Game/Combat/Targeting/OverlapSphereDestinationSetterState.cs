namespace Game;

/// <summary>Sends the agents near its main to one of its points, picked at random every frame. The override is never cleared.</summary>
public sealed class OverlapSphereDestinationSetterState : MonoStateComponent
{
    private static Collider[] _nearby = new Collider[64];

    /// <summary>An agent needs one of these tags.</summary>
    [Serialized]
    private List<GenericKey> _damageApplicableMainTags = [];

    [Serialized]
    private float _radius;

    [Serialized]
    private Transform[] _destinationPoints = [];

    [Serialized]
    private LayerMask _layerMask;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (_destinationPoints.Length > 0)
            this.OnUpdate(s => s.Redirect());
    }

    private void Redirect()
    {
        var count = Physics.OverlapSphere(Main.MovementTransform.Position, _radius, ref _nearby, _layerMask);
        foreach (var collider in _nearby.AsSpan(0, count))
        {
            if (
                !collider.GetFinalPointedColliderOwner(out var owner, out _)
                || !owner.HasAnyTag(_damageApplicableMainTags)
            )
                continue;
            if (owner.TryGetDataSet<AIAgentDataSet>() is not { PathfindingState: { } path } agent)
                continue;
            agent.DestinationOverrided = true;
            path.Pathfinding.destination = _destinationPoints.GetRandom().Position;
        }
        Array.Clear(_nearby, 0, count);
    }
}
