namespace Vantor;

/// <summary>Spawns actors by chance.</summary>
public abstract class ActorSpawnHandler : Component
{
    public abstract List<Actor> ProbabilitySpawn(IVariableBlackboard spawnBlackboard);
}
