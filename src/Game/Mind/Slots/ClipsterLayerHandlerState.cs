namespace Game;

/// <summary>Restricts one animation layer of the character to part of its body.</summary>
public sealed class ClipsterLayerHandlerState : MonoStateComponent
{
    [Serialized]
    private int _layerIndex = 1;

    [Serialized]
    private BoneMask _upperBodyMask;

    private CharacterDataSet _characterData;

    public AnimationPlayer ClipsterComponent => _characterData.Clipster;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _characterData = Main.GetDataSet<CharacterDataSet>();
        ClipsterComponent.Layers[_layerIndex].Mask = _upperBodyMask;
    }
}
