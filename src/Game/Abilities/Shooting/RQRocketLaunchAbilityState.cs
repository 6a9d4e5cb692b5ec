namespace Game;

/// <summary>From its moment on, fires a salvo of rockets from the user's muzzle.</summary>
public sealed class RQRocketLaunchAbilityState : BaseOrdynMomentActionState
{
    [Serialized]
    private SceneObject _projectilePrefab;

    [Serialized]
    private int _rocketAmount;

    /// <summary>Seconds after each launch.</summary>
    [Serialized]
    private float _delayBetweenSpawns;

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
    }

    protected override void OnMomentAction() =>
        StartRoutine(
            Salvo.Launch(Main, _projectilePrefab, _rocketAmount, _delayBetweenSpawns, user => user.Muzzle().Position)
        );
}
