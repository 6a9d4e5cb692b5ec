namespace Game;

/// <summary>A visible fuse: the body inflates, and keeps inflating after the state exits.</summary>
public sealed class RQSuicideBomberInflatingSkin : MonoStateComponent
{
    [Serialized]
    private List<Transform> _inflateBodyParts = [];

    [Serialized]
    private Ease _easeType;

    [Serialized]
    private float _duration;

    /// <summary>The final scale, as a factor of the initial one.</summary>
    [Serialized]
    private float _scaleMultiply;

    /// <summary>Requests the ability when the swelling ends.</summary>
    [Serialized]
    private bool _explodeOnComplete;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        foreach (var part in _inflateBodyParts)
            Tweens.Scale(part, part.LocalScale * _scaleMultiply, _duration).Ease(_easeType).OnDone(OnInflated);
    }

    private void OnInflated()
    {
        if (_explodeOnComplete && Alive(Main) && !Main.GetDataSet<OrdynLivingDataSet>().IsDead)
            RQAttributes.GetBaseBodyAbilityUsage(Main).IsDesireUseAbility = true;
    }
}
