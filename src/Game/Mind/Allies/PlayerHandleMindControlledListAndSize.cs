/*
 * Keeps one death subscription per ally, made in OnAllyAdded and released in OnAllyRemoved, and
 * drops an ally from the player's list when it dies. If the mind has the group boss killer tag on
 * enter, it also watches the level's remaining targets and requests the ability choice when none
 * are left. The blob's scale is worked out anew each update from the remaining share of targets.
 */
namespace Game;

/// <summary>
/// Removes dead allies from the list. On a group-boss level the blob also shrinks with every converted target, and the
/// last one opens the ability choice.
/// </summary>
public sealed class PlayerHandleMindControlledListAndSize : PlayerState
{
    private const float LargestBlobScale = 2.5f;

    [Serialized]
    private EventSignalContainer _requireAbilitySelect;

    /// <summary>The blob is resized only while the mind has this tag.</summary>
    [Serialized]
    private GenericKey _groupBossKiller;

    private readonly Dictionary<IMainBehaviour, Subscription?> _deaths = [];

    public int CurrentEnemyCount => Targets?.Elements.Count ?? 0;

    public int TargetEnemyCount => RQMainGroups.LevelTargetEnemyGroup?.MainList.Count ?? 0;

    private static UniqueList<IMainBehaviour>? Targets =>
        RQMainGroups.LevelFlowData?.NotPlayerControlledOrKilledLevelTargets;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _deaths.Clear();
        SubscribeToAllies();
        if (Main.ContainsTag(Player.GroupBossKillerTag.ID))
            this.Subscribe(
                Targets,
                (l, h) => l.onChanged += h,
                (l, h) => l.onChanged -= h,
                (PlayerHandleMindControlledListAndSize s, UniqueList<IMainBehaviour> _) => s.OnTargetsChanged()
            );
        this.OnUpdate(s => s.ScaleBlob());
    }

    protected override void OnAllyAdded(IMainBehaviour ally) =>
        _deaths[ally] = this.OnIsDeadChanged(
            ally.GetDataSet<OrdynLivingDataSet>(),
            (s, main, _, isDead) =>
            {
                if (isDead)
                    s.Player.MindControlledList.Remove(main);
            }
        );

    protected override void OnAllyRemoved(IMainBehaviour ally)
    {
        // Takes the entry out and releases it in one go, so a second call for the same ally does
        // nothing.
        if (_deaths.Remove(ally, out var death))
            death?.Release();
    }

    private void OnTargetsChanged()
    {
        if (CurrentEnemyCount == 0)
            StartRoutine(Player.RequestAbilitySelect(_requireAbilitySelect));
    }

    private void ScaleBlob()
    {
        if (!Main.ContainsTag(_groupBossKiller.ID) || Player.BlobParticle is not { } blob)
            return;
        // The 1f forces a float division: 3 of 4 targets left gives 0.75 and a scale of 2.125.
        // Without any level targets the share is 0 and the scale 1, which also avoids dividing by
        // zero.
        var remaining = TargetEnemyCount > 0 ? Math.Min(1f * CurrentEnemyCount / TargetEnemyCount, 1) : 0;
        blob.Transform.LocalScale = new Vector3(float.Lerp(1, LargestBlobScale, remaining));
    }
}
