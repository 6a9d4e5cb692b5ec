namespace Game;

/// <summary>Sets this main as the last attacker of nearby normal enemies, which lures them to it.</summary>
public sealed class LureEnemiesState : MonoStateComponent
{
    [Serialized]
    private float _range = 16;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (RQMainGroups.NormalEnemyGroup is not { } enemies)
            return;
        var position = Main.MovePosition();
        foreach (var enemy in enemies.MainList)
            if (enemy.ContainsTag("Enemy") && Vector3.Distance(enemy.MovePosition(), position) <= _range)
                enemy.GetDataSet<HittableDataSet>().NotifyAttack(new(Main, position));
    }
}
