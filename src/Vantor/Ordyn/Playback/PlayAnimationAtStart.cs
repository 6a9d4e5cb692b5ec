/*
 * When the component starts, applies the optional mask to one layer and then plays the setup's
 * transition there, if there is one.
 */
namespace Vantor;

/// <summary>Plays an animation from the first frame on.</summary>
public sealed class PlayAnimationAtStart : Component
{
    [Serialized]
    private BoneMask? _avatarMask;

    /// <summary>The animation layer's index.</summary>
    [Serialized]
    private int _layer;

    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private ClipsterPlayDataSetup? _setup;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        var layer = _clipster.Layers[_layer];
        // Without a mask, the layer's weight is left as it is too.
        if (_avatarMask is not null)
            (layer.Mask, layer.Weight) = (_avatarMask, 1);
        if (_setup is not null)
            layer.Play(_setup.AssetTransition);
    }
}
