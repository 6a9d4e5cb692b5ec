namespace Game;

/// <summary>Holds a character's path agent and runs it while entered. The minds write its destination.</summary>
public sealed class RQPathfindingState : MonoStateComponent
{
    [Serialized]
    private Seeker _seeker;

    /// <summary>The path agent with its speeds.</summary>
    [Serialized]
    private PathfindingCalculatorLite _pathfinding = new();

    public PathfindingCalculatorLite Pathfinding => _pathfinding;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _pathfinding.MovementTransform = Main.GetDataSet<OrdynMovementDataSet>().Rigidbody.Transform;
        _pathfinding.Seeker = _seeker;
        _pathfinding.CheckoutStart();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _pathfinding.CheckoutExit();
    }
}
