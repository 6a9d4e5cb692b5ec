namespace Game;

/// <summary>Shows where an actor's value lies between its minimum and maximum, as a slider, a fill or an alpha.</summary>
public sealed class GameModeActorValueSliderDisplay : DirezizGameModeBehaviour
{
    [Serialized]
    private bool _useGlobalBlackboard;

    [Serialized]
    private BlackboardKey? _blackboardKey;

    [Serialized]
    private ActorCVK? _actorCVK;

    /// <summary>Shows what is missing instead.</summary>
    [Serialized]
    private bool _inverse;

    /// <summary>Moves a part of the way at each change instead of jumping.</summary>
    [Serialized]
    private bool _lerpToValue;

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

    private readonly Action<float> _onAnyChange;
    private IVariable<float>? _current;
    private IVariable<float>? _max;
    private IVariable<float>? _min;
    private float _currentLerpPercentage;

    public GameModeActorValueSliderDisplay() => _onAnyChange = OnAnyChange;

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
            Log.Error($"{Name} has no actor whose value it could show", this);
            return;
        }
        _current = _currentCVK.Get(blackboard);
        _max = _maxCVK.Get(blackboard);
        _min = _minCVK.Get(blackboard);
        foreach (var variable in Variables)
            variable.onVariableValueChanged += _onAnyChange;
        _currentLerpPercentage = Fraction;
        Show(_currentLerpPercentage);
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        foreach (var variable in Variables)
            variable.onVariableValueChanged -= _onAnyChange;
        _current = _max = _min = null;
    }

    /// <summary>Shows the fraction anew, whatever has changed.</summary>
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

    private IEnumerable<IVariable<float>> Variables => new[] { _current, _max, _min }.OfType<IVariable<float>>();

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
