namespace Game;

/// <summary>Scans the navigation grid on its object once the level stands.</summary>
public sealed class ScanPathfindingOnGreet : DirezizGameModeBehaviour
{
    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        foreach (var grid in GetComponents<NavGrid>())
            grid.Scan();
    }
}
