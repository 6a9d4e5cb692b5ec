/*
 * Resolves each group from an authored key and offers the result through IStandardMainGroup. The
 * list properties go through ListOf, which asks VMainUtility for the global list under the key's
 * ID. Nothing is cached here, so each access looks the group up again. OnInitialize publishes the
 * instance, and code that uses the interface must run after that.
 */
namespace Game;

/// <summary>Finds the groups by the keys authored on it.</summary>
public sealed class StandardMainGroups : PersistentSingleton<StandardMainGroups>, IStandardMainGroup
{
    [Serialized]
    private GenericKey _uiGroup;

    [Serialized]
    private GenericKey _playerGroup;

    [Serialized]
    private GenericKey _enemyGroup;

    [Serialized]
    private GenericKey _aliveEnemyGroup;

    [Serialized]
    private GenericKey _deadEnemyGroup;

    [Serialized]
    private GenericKey _objectiveGroup;

    [Serialized]
    private GenericKey _finishedObjectiveGroup;

    [Serialized]
    private GenericKey _unfinishedObjectiveGroup;

    [Serialized]
    private GenericKey _obstacleGroup;

    [Serialized]
    private GenericKey _gameControlGroup;

    [Serialized]
    private GenericKey _groupA;

    [Serialized]
    private GenericKey _groupB;

    [Serialized]
    private GenericKey _groupC;

    [Serialized]
    private GenericKey _groupD;

    public List<IMainBehaviour>? UIGroup => ListOf(_uiGroup);

    public List<IMainBehaviour>? PlayerGroup => ListOf(_playerGroup);

    /// <summary>
    /// Null both when the group has no list yet and when its list is empty; otherwise the member at
    /// index 0.
    /// </summary>
    public IMainBehaviour? Player => PlayerGroup?.FirstOrDefault();

    public List<IMainBehaviour>? EnemyGroup => ListOf(_enemyGroup);

    public List<IMainBehaviour>? AliveEnemyGroup => ListOf(_aliveEnemyGroup);

    public List<IMainBehaviour>? DeadEnemyGroup => ListOf(_deadEnemyGroup);

    public List<IMainBehaviour>? ObjectiveGroup => ListOf(_objectiveGroup);

    public List<IMainBehaviour>? FinishedObjectiveGroup => ListOf(_finishedObjectiveGroup);

    public List<IMainBehaviour>? UnfinishedObjectiveGroup => ListOf(_unfinishedObjectiveGroup);

    public List<IMainBehaviour>? ObstacleGroup => ListOf(_obstacleGroup);

    public List<IMainBehaviour>? GameControlGroup => ListOf(_gameControlGroup);

    /// <summary>
    /// Follows the same rule as Player, so further members of the group are ignored.
    /// </summary>
    public IMainBehaviour? GameControl => GameControlGroup?.FirstOrDefault();

    public List<IMainBehaviour>? GroupA => ListOf(_groupA);

    public List<IMainBehaviour>? GroupB => ListOf(_groupB);

    public List<IMainBehaviour>? GroupC => ListOf(_groupC);

    public List<IMainBehaviour>? GroupD => ListOf(_groupD);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Registered under the interface type, apart from the singleton of the class itself.
        SingletonInstance<IStandardMainGroup>.Instance = this;
    }

    /// <summary>
    /// A key that is not assigned gives null instead of an exception, so a game may leave groups it
    /// does not use unauthored. Callers cannot tell that case from a group without members.
    /// </summary>
    private static List<IMainBehaviour>? ListOf(GenericKey? key) =>
        Alive(key) ? VMainUtility.GetGlobalList(key.ID) : null;
}
