/*
 * Lets callers reach the common groups without knowing the class that finds them;
 * StandardMainGroups implements it and publishes itself through SingletonInstance.
 */
namespace Game;

/// <summary>Common groups of mains. A list is null until its group's first member joins.</summary>
public interface IStandardMainGroup
{
    List<IMainBehaviour>? UIGroup { get; }
    List<IMainBehaviour>? PlayerGroup { get; }
    /// <summary>
    /// The first member of PlayerGroup in StandardMainGroups, and null when the group is missing or
    /// empty.
    /// </summary>
    IMainBehaviour? Player { get; }
    List<IMainBehaviour>? EnemyGroup { get; }
    List<IMainBehaviour>? AliveEnemyGroup { get; }
    List<IMainBehaviour>? DeadEnemyGroup { get; }
    List<IMainBehaviour>? ObjectiveGroup { get; }
    List<IMainBehaviour>? FinishedObjectiveGroup { get; }
    List<IMainBehaviour>? UnfinishedObjectiveGroup { get; }
    List<IMainBehaviour>? ObstacleGroup { get; }
    List<IMainBehaviour>? GameControlGroup { get; }
    IMainBehaviour? GameControl { get; }
    List<IMainBehaviour>? GroupA { get; }
    List<IMainBehaviour>? GroupB { get; }
    List<IMainBehaviour>? GroupC { get; }
    List<IMainBehaviour>? GroupD { get; }
}
