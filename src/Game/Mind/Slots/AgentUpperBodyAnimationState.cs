/*
 * Creates its play data at initialization, then on enter limits layer 1 to the upper body, gives
 * it full weight and starts the animation from its beginning. The exit sets the weight to 0, which
 * removes the layer's influence but leaves its mask in place.
 */
namespace Game;

/// <summary>Plays an animation on the upper body, layered over the locomotion.</summary>
public sealed class AgentUpperBodyAnimationState : InitializedMonoStateComponent
{
    private const int Layer = 1;

    [Serialized]
    private BoneMask _upperBodyMask;

    [Serialized]
    private ClipsterPlayDataSetup _overrideSetup;

    private CharacterDataSet _characterData;
    private ClipsterPlayData _overridePlayData;
    private bool _isSwap;

    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        _overridePlayData = _overrideSetup.CreatePlayDataInstance();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _characterData = Main.GetDataSet<CharacterDataSet>();
        var layer = _characterData.Clipster.Layers[Layer];
        (layer.Mask, layer.Weight) = (_upperBodyMask, 1);
        _overridePlayData.PlayFromStart(Layer, _characterData.Clipster, _isSwap);
        // Flips on each enter, so successive plays pass false, true, false and so on.
        _isSwap = !_isSwap;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _characterData.Clipster.Layers[Layer].Weight = 0;
    }
}
