namespace Vantor;

/// <summary>Spawns actors at random.</summary>
public abstract class ActorSpawnHandler : Component
{
    public abstract List<Actor> ProbabilitySpawn(IVariableBlackboard spawnBlackboard);
}
