using System.Collections;

namespace Game;

/// <summary>Spawns a character that immediately targets the player.</summary>
public sealed class RQSpawner : Component
{
    /// <summary>Seconds.</summary>
    [Serialized]
    public float SpawnDelay;

    [Serialized]
    public Transform SpawnPoint;

    /// <summary>Its root carries a main.</summary>
    [Serialized]
    public SceneObject SpawnGO;

    /// <summary>Created with its +Z pointing up.</summary>
    [Serialized]
    public SceneObject SpawnFX;

    /// <summary>Each call spawns one character, also while an earlier one is still waiting.</summary>
    public void Spawn() => StartRoutine(SpawnAfterDelay());

    private static IEnumerator Provoke(IMainBehaviour main)
    {
        yield return null;
        if (Alive(main) && RQMainGroups.Player is { } player)
            main.TryGetDataSet<HittableDataSet>()?.NotifyAttack(new AttackEventArg(player, player.MovePosition()));
    }

    private IEnumerator SpawnAfterDelay()
    {
        yield return Yielders.Get(SpawnDelay);
        var main = Instantiate(SpawnGO, SpawnPoint.Position, Quaternion.Identity, Transform)
            .GetComponent<MainBehaviour>()!;
        if (main.IsDataPrepared)
            OnDataReady(main);
        else
            main.onMainDataReady += OnDataReady;
        Instantiate(SpawnFX, SpawnPoint.Position, SpawnPoint.Rotation * MathUtil.Euler(-90, 0, 0), Transform);
    }

    private void OnDataReady(IMainBehaviour main)
    {
        main.onMainDataReady -= OnDataReady;
        StartRoutine(Provoke(main));
    }
}
