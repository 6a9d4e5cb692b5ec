namespace Game;

/// <summary>Shows where an actor's value lies between its minimum and maximum, as a slider, a fill or an alpha.</summary>
public sealed class GameModeActorValueSliderDisplay : DirezizGameModeBehaviour
{
    /// <summary>Take the actor from the global variable below instead of the direct reference.</summary>
    [Serialized]
    private bool _useGlobalBlackboard;

    [Serialized]
    private BlackboardKey? _blackboardKey;

    [Serialized]
    private ActorCVK? _actorCVK;

    /// <summary>Show one minus the fraction.</summary>
    [Serialized]
    private bool _inverse;

    /// <summary>Interpolate one step toward the value at each change instead of jumping.</summary>
    [Serialized]
    private bool _lerpToValue;

    /// <summary>Multiplied by the real frame time to give the interpolation factor.</summary>
    [Serialized]
    private float _lerpSpeed = 10;

    [Serialized]
    private Actor? _actor;

    [Serialized]
    private floatCVK _currentCVK;

    [Serialized]
    private floatCVK _maxCVK;

    [Serialized]
    private floatCVK _minCVK;

    [Serialized]
    private Mode _mode;

    [Serialized]
    private Slider? _slider;

    [Serialized]
    private Image? _image;

    [Serialized]
    private CanvasGroup? _canvasGroup;

    private readonly VariableSubscriptions<float> _subscriptions;
    private IVariable<float>? _current;
    private IVariable<float>? _max;
    private IVariable<float>? _min;
    private float _currentLerpPercentage;

    public GameModeActorValueSliderDisplay() => _subscriptions = new(OnAnyChange);

    public enum Mode
    {
        Slider,
        ImageFill,
        CanvasGroup,
    }

    public bool UseGlobalBlackboard => _useGlobalBlackboard;

    public bool LerpToValue => _lerpToValue;

    public bool IsSlider => _mode == Mode.Slider;

    public bool IsImageFill => _mode == Mode.ImageFill;

    public bool IsCanvasGroup => _mode == Mode.CanvasGroup;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (_useGlobalBlackboard)
            _actor = _actorCVK!.GetGlobal(_blackboardKey!)?.Value as Actor;
        if (!Alive(_actor) || _actor.VariableBlackboard is not { } blackboard)
        {
            Log.Error($"{Name} has no actor to display", this);
            return;
        }
        _subscriptions.UnsubscribeAll();
        _subscriptions.Subscribe(_current = _currentCVK.Get(blackboard));
        _subscriptions.Subscribe(_max = _maxCVK.Get(blackboard));
        _subscriptions.Subscribe(_min = _minCVK.Get(blackboard));
        _currentLerpPercentage = Fraction;
        Show(_currentLerpPercentage);
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        _subscriptions.UnsubscribeAll();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _subscriptions.UnsubscribeAll();
    }

    /// <summary>Recomputes and shows the fraction; the argument is not used.</summary>
    public void OnAnyChange(float newValue)
    {
        var target = Fraction;
        if (_lerpToValue)
            target = _currentLerpPercentage = MathUtil.Lerp(
                _currentLerpPercentage,
                target,
                _lerpSpeed * Time.UnscaledDelta
            );
        Show(target);
    }

    private float Fraction
    {
        get
        {
            var fraction = VMath.GetPercentage(_min?.Value ?? 0, _max?.Value ?? 0, _current?.Value ?? 0);
            return _inverse ? 1 - fraction : fraction;
        }
    }

    private void Show(float fraction)
    {
        if (IsSlider && _slider is not null)
            _slider.Value = fraction;
        else if (IsImageFill && _image is not null)
            _image.FillAmount = fraction;
        else if (IsCanvasGroup && _canvasGroup is not null)
            _canvasGroup.Alpha = fraction;
    }
}
