namespace Game;

/// <summary>Scans the navigation grids on its object when the game mode initializes.</summary>
public sealed class ScanPathfindingOnGreet : DirezizGameModeBehaviour
{
    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        foreach (var grid in GetComponents<NavGrid>())
            grid.Scan();
    }
}
