namespace Vantor;

/// <summary>A playable animation with its speed and listeners. Each user has its own instance; the animation states belong to the player.</summary>
public sealed class ClipsterPlayData
{
    private static readonly Action Silent = static () => { };

    [Serialized]
    private string _key = "";

    /// <summary>What to play, and how to fade to it.</summary>
    [Serialized]
    private AnimationTransition _clipsterTransition;

    [Serialized]
    private float _speed = 1;

    /// <summary>Follow the root curves while playing.</summary>
    [Serialized]
    public bool UseCustomRootMotion;

    /// <summary>The root curves are set and are included in copies.</summary>
    [Serialized]
    public bool HasRootMotionData;

    [Serialized]
    public CurveVector3 CustomRootT = new();

    [Serialized]
    public CurveQuaternion CustomRootQ = new();

    private readonly Action _updateEventTracking;
    private readonly Action _onEndAnimation;
    private readonly Dictionary<string, Action> _eventCallbacks = [];
    private MixerParameter<Vector2> _vector2Parameter = new("Vector2");
    private MixerParameter<float> _floatParameter = new("Float");
    private object? _swapKey;
    private bool _isRegisteredToUpdate;

    public ClipsterPlayData()
    {
        _updateEventTracking = UpdateEventTracking;
        _onEndAnimation = OnEndAnimation;
    }

    /// <summary>Raised with the name of each animation event that is reached.</summary>
    public event Action<string>? onClipsterEvent;

    /// <summary>Raised once for each play that reaches the end.</summary>
    public event Action<ClipsterPlayData>? onEnd;

    public string Key => _key;

    public AnimationTransition ClipsterTransition => _clipsterTransition;

    /// <summary>The player it was last played on.</summary>
    public AnimationPlayer? LatestClipster { get; private set; }

    /// <summary>The state it was last played on; null before the first play.</summary>
    public AnimationState? PrimeState { get; private set; }

    public float LatestMultiplier { get; private set; } = 1;

    /// <summary>The windows of each attack, which follow the animation until <see cref="onEnd"/>.</summary>
    public Dictionary<GenericKey, List<AnimationEventWindow>>? EventWindows { get; set; }

    public Vector2 Vector2Parameter
    {
        get => _vector2Parameter.Value;
        set => _vector2Parameter.Set(value, PrimeState);
    }

    public float FloatParameter
    {
        get => _floatParameter.Value;
        set => _floatParameter.Set(value, PrimeState);
    }

    /// <summary>The latest slow motion; it has no effect on the playback speed.</summary>
    public float SlowMoMultiplier { get; private set; } = 1;

    public Timer SlowMoTimer { get; } = new();

    private object SwapKey => _swapKey ??= _clipsterTransition.TwinKey("SwapBased");

    /// <summary>Returns an independent instance that plays the same transition.</summary>
    public ClipsterPlayData CreateInstanceCopy()
    {
        var copy = new ClipsterPlayData
        {
            _key = _key,
            _clipsterTransition = _clipsterTransition,
            _speed = _speed,
        };
        if (HasRootMotionData)
            (copy.CustomRootT, copy.CustomRootQ) = (CustomRootT.Copy(), CustomRootQ.Copy());
        return copy;
    }

    public void PlayOnClipster(AnimationPlayer player) => PlayOnClipster(0, player, false, false);

    /// <summary>Fades to the animation. For repeated plays, toggle <paramref name="isSwap"/>, so that it fades into a twin of itself.</summary>
    public void PlayOnClipster(int layer, AnimationPlayer player, bool swapBased, bool isSwap)
    {
        Detach();
        var played = Find(player, layer, _clipsterTransition.Key);
        if (swapBased && isSwap)
            played = Find(player, layer, SwapKey);
        played = player.Layers[layer].Play(played, _clipsterTransition.FadeDuration, _clipsterTransition.FadeMode);
        _clipsterTransition.Apply(played);
        played.Speed = _speed;
        SetPrimeState(played);
        LatestClipster = player;
        Attach();
    }

    /// <summary>Plays on the chosen twin from time 0, even if that state is still visible.</summary>
    public void PlayFromStart(int layer, AnimationPlayer player, bool isSwap)
    {
        PlayOnClipster(layer, player, true, isSwap);
        PrimeState!.NormalizedTime = 0;
    }

    public void Stop() => PrimeState?.Stop();

    /// <summary>Lasts until the next play.</summary>
    public void SetSpeedMultiplier(float multiplier)
    {
        LatestMultiplier = multiplier;
        if (PrimeState is not null)
            PrimeState.Speed = _speed * multiplier;
    }

    public void ApplySlowMo(float duration, float multiplier)
    {
        SlowMoMultiplier = Math.Clamp(multiplier, 0, 1);
        SlowMoTimer.Duration = duration;
        SlowMoTimer.Reset();
    }

    /// <summary>Continues with a state that somebody else plays.</summary>
    public void SetPrimeState(AnimationState state)
    {
        var wasAttached = _isRegisteredToUpdate;
        Detach();
        PrimeState = state;
        _vector2Parameter.Unbind();
        _floatParameter.Unbind();
        if (wasAttached)
            Attach();
    }

    /// <summary>For tools only: the states of a running animation belong to its transition.</summary>
    public void EditTimeSetTransition(AnimationTransition transition)
    {
        if (Application.IsPlaying)
            Log.Error("Not allowed in play mode!");
        else
            _clipsterTransition = transition;
    }

    /// <summary>Routes the playing state's named events to this instance.</summary>
    public void RegisterEvents()
    {
        if (PrimeState?.Events is not { } events)
            return;
        for (var i = 0; i < events.Capacity; i++)
            events.SetCallback(i, CallbackFor(events.NameAt(i)));
    }

    /// <summary>Clears the named events' callbacks and resets the state's speed to 1.</summary>
    public void ClearEvents()
    {
        if (PrimeState is null)
            return;
        for (var i = 0; i < PrimeState.Events.Capacity; i++)
            PrimeState.Events.SetCallback(i, Silent);
        PrimeState.Speed = 1;
    }

    public void OnClipsterEvent(string eventName) => onClipsterEvent?.Invoke(eventName);

    public void InvokeAnimationEndEvent() => onEnd?.Invoke(this);

    public List<AnimationEventWindow> GetEventWindows(GenericKey key) => EventWindows?.GetValueOrDefault(key) ?? [];

    public void RegisterToAllEventWindows(
        GenericKey key,
        Action<AnimationEventWindow> start,
        Action<AnimationEventWindow> end
    )
    {
        foreach (var window in GetEventWindows(key))
        {
            window.RegisterEventStart(start);
            window.RegisterEventEnd(end);
        }
    }

    public void UnregisterFromAllEventWindows(
        GenericKey key,
        Action<AnimationEventWindow> start,
        Action<AnimationEventWindow> end
    )
    {
        foreach (var window in GetEventWindows(key))
        {
            window.UnregisterEventStart(start);
            window.UnregisterEventEnd(end);
        }
    }

    private AnimationState Find(AnimationPlayer player, int layer, object key)
    {
        if (player.States.TryGetValue(key, out var state))
            return state;
        state = _clipsterTransition.CreateState();
        state.Key = key;
        player.Layers[layer].Attach(state);
        return state;
    }

    private Action CallbackFor(string eventName) =>
        _eventCallbacks.TryGetValue(eventName, out var callback) ? callback : MakeCallback(eventName);

    private Action MakeCallback(string eventName) => _eventCallbacks[eventName] = () => OnClipsterEvent(eventName);

    private void Attach()
    {
        _isRegisteredToUpdate = true;
        StaticUpdater.onUpdate += _updateEventTracking;
        PrimeState!.Events.End += _onEndAnimation;
    }

    private void Detach()
    {
        if (!_isRegisteredToUpdate)
            return;
        _isRegisteredToUpdate = false;
        StaticUpdater.onUpdate -= _updateEventTracking;
        PrimeState!.Events.End -= _onEndAnimation;
    }

    /// <summary>A handler may play the entry again at once, so it is detached first.</summary>
    private void OnEndAnimation()
    {
        if (!_isRegisteredToUpdate)
            return;
        Detach();
        InvokeAnimationEndEvent();
    }

    private void UpdateEventTracking()
    {
        // A destroyed player never raises the end event.
        if (!Alive(LatestClipster))
        {
            Detach();
            return;
        }
        if (UseCustomRootMotion)
        {
            CustomRootT.Evaluate(PrimeState!.Time);
            CustomRootQ.Evaluate(PrimeState.Time);
        }
        if (EventWindows is null)
            return;
        var time = PrimeState!.NormalizedTime;
        foreach (var windows in EventWindows.Values)
        foreach (var window in windows)
            window.UpdateTracking(PrimeState.Loops ? time - MathF.Floor(time) : time);
    }

    /// <summary>An authored event window and the attack that it belongs to.</summary>
    public record struct EventSetup(
        [field: Serialized] GenericKey Key,
        [field: Serialized] AnimationEventWindow EventWindow
    )
    {
        public readonly AnimationEventWindow GetInitializedEventWindowInstance()
        {
            var copy = EventWindow.GetInstanceCopy();
            copy.Initialize();
            return copy;
        }
    }
}
