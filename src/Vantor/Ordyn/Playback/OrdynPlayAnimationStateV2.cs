/*
 * On main enter, plays the animation on the configured layer, optionally subscribes to its end,
 * and hands the playing state to the base class, which controls the layer weight.
 */
namespace Vantor;

/// <summary>Plays an animation data set and optionally finishes with it.</summary>
public sealed class OrdynPlayAnimationStateV2 : WeightedLayerState
{
    [Serialized]
    private VantDataSetGetter<IOrdynAnimation> _animation = new();

    [Serialized]
    private VantDataSetGetter<IClipsterDataSet> _clipsterData = new();

    [Serialized]
    private bool _finishOnEnd;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var (animation, player) = (_animation.GetDataSet(Main), _clipsterData.GetDataSet(Main).Clipster);
        animation.PlayOnClipster(_layer, player);
        // Without this flag, the end of the animation leaves the state running. FinishIfNot
        // tolerates a state that has already finished.
        if (_finishOnEnd)
            this.Subscribe(
                animation,
                (a, h) => a.onEnd += h,
                (a, h) => a.onEnd -= h,
                (OrdynPlayAnimationStateV2 s, IMainBehaviour _) => s.FinishIfNot()
            );
        DriveWeight(player, animation.PlayingState!);
    }
}
