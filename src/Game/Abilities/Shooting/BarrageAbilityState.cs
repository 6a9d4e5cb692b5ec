namespace Game;

/// <summary>Fires a salvo of missiles from above the user as soon as it is entered.</summary>
public sealed class BarrageAbilityState : MonoStateComponent
{
    [Serialized]
    private SceneObject _projectilePrefab;

    [Serialized]
    private int _rocketAmount;

    /// <summary>Seconds after each launch.</summary>
    [Serialized]
    private float _delayBetweenSpawns;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        StartRoutine(
            Salvo.Launch(
                Main,
                _projectilePrefab,
                _rocketAmount,
                _delayBetweenSpawns,
                user => user.MovePosition() + Vector3.UnitY
            )
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
    }
}
