namespace Vantor;

/// <summary>Owns one layer of a character's animations: other states play through it and subscribe to the current animation's events.</summary>
public sealed class ClipsterLayerPlayerState : MonoStateComponent
{
    /// <summary>The animation layer's index.</summary>
    [Serialized]
    private int _layer;

    /// <summary>Layers to mask and enable when the actor enters.</summary>
    [Serialized]
    private List<LayerSetup> _layerSetups = [];

    [Serialized]
    private VariableField<ClipsterComponentCVK, AnimationPlayer> _clipster = new();

    private readonly Action<string> _onClipsterEvent;
    private float _currentSlowMoMultiplier = 1;

    public ClipsterLayerPlayerState() => _onClipsterEvent = OnClipsterEvent;

    /// <summary>The named events of the entry played last.</summary>
    public event Action<string>? onClipsterEvent;

    public ClipsterPlayData? CurrentPlayData { get; private set; }

    public AnimationState? CurrentPrimeState => CurrentPlayData?.PrimeState;

    public void Play(ClipsterPlayData playData, bool swapBased, bool isSwap)
    {
        if (CurrentPlayData is { } previous)
        {
            previous.onClipsterEvent -= _onClipsterEvent;
            previous.ClearEvents();
        }
        CurrentPlayData = playData;
        playData.PlayOnClipster(_layer, _clipster.Value!, swapBased, isSwap);
        playData.RegisterEvents();
        playData.SetSpeedMultiplier(_currentSlowMoMultiplier);
        playData.onClipsterEvent += _onClipsterEvent;
    }

    /// <summary>Stops that entry, whether or not it is the current one.</summary>
    public void Stop(ClipsterPlayData playData) => playData.Stop();

    public void SetLayerWeight(int layer, float weight) => _clipster.Value!.Layers[layer].Weight = weight;

    /// <summary>Slows what is played from now on, until it is cancelled or the state is left.</summary>
    public void ApplySlowMo(float multiplier) => _currentSlowMoMultiplier = Math.Clamp(multiplier, 0, 1);

    public void CancelSlowMo() => _currentSlowMoMultiplier = 1;

    public void OnClipsterEvent(string eventName) => onClipsterEvent?.Invoke(eventName);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _clipster.Get(VariableBlackboard);
        CancelSlowMo();
        foreach (var setup in _layerSetups)
        {
            var layer = _clipster.Value!.Layers[setup.Layer];
            (layer.Mask, layer.Weight) = (setup.Mask, 1);
        }
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        CancelSlowMo();
        CurrentPlayData?.ClearEvents();
    }

    public record struct LayerSetup
    {
        [Serialized]
        public int Layer;

        [Serialized]
        public BoneMask? Mask;
    }
}
