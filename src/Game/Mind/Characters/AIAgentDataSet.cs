namespace Game;

/// <summary>Gives mind states access to a character's path agent.</summary>
public sealed class AIAgentDataSet : MBDataSet
{
    /// <summary>Unset on characters that never follow paths.</summary>
    [Serialized]
    public RQPathfindingState? PathfindingState;

    /// <summary>While set, other code controls the destination, and chasing and fleeing don't change it.</summary>
    [Serialized]
    public bool DestinationOverrided;

    public PathfindingCalculatorLite Agent =>
        PathfindingState?.Pathfinding ?? throw new InvalidOperationException($"{Main.Name} has no pathfinding state.");

    /// <summary>Enters the pathfinding state unless it is running.</summary>
    public void StartPathfinding()
    {
        if (PathfindingState is { IsRunning: false })
            PathfindingState.CheckoutEnter(Main);
    }

    public void StopPathfinding()
    {
        if (PathfindingState is { IsRunning: true })
            PathfindingState.CheckoutExit();
    }
}
