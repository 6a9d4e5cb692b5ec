namespace Game;

/// <summary>Plays one of the ability's animations on its user, and leaves the layer at weight 0.</summary>
public sealed class CharacterAbilityAnimPlayState : WeightedLayerState
{
    /// <summary>The key of the ability main's <see cref="OrdynAnimPlayDataSet"/>.</summary>
    [Serialized]
    private GenericKey _animPlayDataKey;

    /// <summary>The bones that the layer moves meanwhile; those of the layer's own mask when unset.</summary>
    [Serialized]
    private BoneMask? _mask;

    private CharacterDataSet _characterDataSet;
    private bool _isSwap;

    public AnimationPlayer ClipsterComponent => _characterDataSet.Clipster;

    /// <summary>False for the base layer, whose weight would never be restored.</summary>
    protected override bool ClearsWeightOnExit => _layer != 0;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var playData = Main.GetDataSet<OrdynAnimPlayDataSet>(_animPlayDataKey.ID).PlayData;
        _characterDataSet = Main.GetDataSet<OrdynGeneralAbilityDataSet>().AbilityUser.GetDataSet<CharacterDataSet>();
        _characterDataSet.HandleAnimPlayPivotOffsets(playData);
        playData.PlayFromStart(_layer, ClipsterComponent, _isSwap);
        ClipsterComponent.Layers[_layer].TemporaryMask = _mask;
        _isSwap = !_isSwap;
        DriveWeight(ClipsterComponent, playData.PrimeState!);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (OwnsLayer)
            ClipsterComponent.Layers[_layer].TemporaryMask = null;
        _characterDataSet.SetPreviousPivotOffsets();
    }
}
