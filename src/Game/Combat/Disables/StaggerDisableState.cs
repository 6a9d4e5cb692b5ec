namespace Game;

/// <summary>Lasts as long as its animation.</summary>
public sealed class StaggerDisableState : BaseDisableState
{
    /// <summary>How the user dies when it is killed during the stagger; null for its own style.</summary>
    [Serialized]
    private SceneObject? _dyingStyle;

    /// <summary>The tag that the user carries meanwhile.</summary>
    [Serialized]
    private GenericKey _staggerKey;

    [Serialized]
    private GenericKey _healthKey;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        OnKilled(this, _healthKey, (s, _, _, _) => s.SetDyingStyle(s._dyingStyle));
        var data = Main.GetDataSet<StaggerDisableDataSet>();
        Play(data);
        this.Subscribe(
            data.PlayData,
            (p, h) => p.onEnd += h,
            (p, h) => p.onEnd -= h,
            (StaggerDisableState s, ClipsterPlayData _) => s.OnAnimationEnd()
        );
        User.ModifyFlagTag(_staggerKey.ID, true);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        User.ModifyFlagTag(_staggerKey.ID, false);
    }

    private void OnAnimationEnd()
    {
        AbilityData.CheckoutAbilityFinished();
        FinishDisable();
    }
}
