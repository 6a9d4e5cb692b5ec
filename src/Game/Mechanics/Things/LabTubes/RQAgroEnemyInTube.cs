/*
 * Listens for the change of AgroEnemies, which RQLabBossTriggerEnemyTubes sets, and then makes the
 * machine untargetable, shatters the glass and frees the captives. Each captive gets the boss tag
 * and a skill, and is turned against one of the player's allies. Once the tubes are filled the
 * flag is ignored, because the captives already belong to the player.
 */
namespace Game;

/// <summary>Breaks the captives out as group bosses when the machine's aggro flag is set, unless they are allies already.</summary>
public sealed class RQAgroEnemyInTube : MonoStateComponent
{
    [Serialized]
    private int _skillIndexToGive;

    [Serialized]
    private int _styleIndexToGive;

    private LabTubeDataSet _labTubeData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _labTubeData = Main.GetDataSet<LabTubeDataSet>();
        this.Subscribe(
            _labTubeData,
            (d, h) => d.onAgroEnemiesChanged += h,
            (d, h) => d.onAgroEnemiesChanged -= h,
            (RQAgroEnemyInTube s, IMainBehaviour _, bool _, bool isAgro) => s.OnAgroEnemies(isAgro)
        );
    }

    private void OnAgroEnemies(bool isAgro)
    {
        if (!isAgro || _labTubeData.AllTubesFilled)
            return;
        // An empty machine has no captives left to convert.
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        _labTubeData.ShatterGlassTubes();
        _labTubeData.ClearCaptiveDisables();
        var allies = HostObjects.Player.MindControlledList.Elements;
        foreach (var captive in _labTubeData.Captives)
        {
            captive.AddTag("GroupBoss");
            new SkillSelection(_skillIndexToGive, _styleIndexToGive).ApplyTo(captive);
            // With no allies, a captive is still freed and promoted, but is given no attacker to
            // turn on.
            if (allies.Count == 0)
                continue;
            // Drawn per captive, so that they can spread over several allies. Being named as the
            // attacker draws the captive to that ally, as in LureEnemiesState.
            var ally = allies[Rng.Range(0, allies.Count)];
            captive.GetDataSet<HittableDataSet>().NotifyAttack(new(ally, ally.MovePosition()));
        }
    }
}
