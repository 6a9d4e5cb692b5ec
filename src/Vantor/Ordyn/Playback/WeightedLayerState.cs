namespace Vantor;

/// <summary>Plays an animation on one layer, whose weight may follow a curve until the state is left.</summary>
public abstract class WeightedLayerState : MonoStateComponent
{
    /// <summary>The animation layer's index.</summary>
    [Serialized]
    protected int _layer;

    [Serialized]
    private bool _animateWeightCurve;

    /// <summary>Layer weight over the animation's normalized time.</summary>
    [Serialized]
    private AnimationCurve _weightCurve = AnimationCurve.Linear(0, 0, 1, 1);

    private AnimationPlayer? _player;
    private AnimationState _played;
    private int _playCount;

    /// <summary>Whether the layer is left at weight 0.</summary>
    protected virtual bool ClearsWeightOnExit => _animateWeightCurve;

    /// <summary>
    /// False once another animation has taken over the layer; its weight must then be left unchanged.
    /// </summary>
    protected bool OwnsLayer => Alive(_player) && _player.Layers[_layer].PlayCount == _playCount;

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (ClearsWeightOnExit && OwnsLayer)
            _player!.Layers[_layer].Weight = 0;
    }

    /// <summary>To be called on enter, after the animation was started.</summary>
    protected void DriveWeight(AnimationPlayer player, AnimationState played)
    {
        (_player, _played, _playCount) = (player, played, player.Layers[_layer].PlayCount);
        if (!_animateWeightCurve)
        {
            // The last animation on the layer may have left it invisible.
            player.Layers[_layer].Weight = 1;
            return;
        }
        UpdateWeight();
        this.OnUpdate(s => s.UpdateWeight());
    }

    private void UpdateWeight()
    {
        if (OwnsLayer)
            _player!.Layers[_layer].Weight = Math.Clamp(_weightCurve.Evaluate(_played.NormalizedTime), 0, 1);
    }
}
