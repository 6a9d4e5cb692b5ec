/*
 * On each main enter, plays the entry from its start on the configured layer and flips the twin
 * for the next entry.
 */
namespace Vantor;

/// <summary>Plays a play data set, alternating between its twin states.</summary>
public sealed class OrdynPlayAnimationState : WeightedLayerState
{
    [Serialized]
    private VantDataSetGetter<OrdynAnimPlayDataSet> _animPlayData = new();

    [Serialized]
    private VantDataSetGetter<IClipsterDataSet> _clipsterData = new();

    private bool _isSwap;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var (playData, player) = (_animPlayData.GetDataSet(Main).PlayData, _clipsterData.GetDataSet(Main).Clipster);
        playData.PlayFromStart(_layer, player, _isSwap);
        _isSwap = !_isSwap;
        // Has to come after playing, because DriveWeight records the layer's play count to notice
        // when another animation takes over.
        DriveWeight(player, playData.PrimeState!);
    }
}
