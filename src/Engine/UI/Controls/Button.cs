namespace Engine;

/// <summary>A button, pressed with a pointer or, while focused, with Enter, Space or the gamepad.</summary>
[RequiresRectTransform]
public sealed class Button
    : Component,
        IFocusable,
        IPointerEnter,
        IPointerExit,
        IPointerDown,
        IPointerUp,
        IPointerClick,
        IFrameTick
{
    private const float PressedScale = 0.95f;
    private const float HoverScale = 1.03f;
    private const float DownTime = 0.06f;
    private const float UpTime = 0.2f;

    [Serialized]
    private bool _interactable = true;

    /// <summary>The calls to make when the button is clicked.</summary>
    [Serialized]
    private EngineEvent _onClick = new();

    /// <summary>The screen's default button: Enter presses it when nothing has the focus, and a gamepad focuses it.</summary>
    [Serialized]
    private bool _isMain;

    /// <summary>The content on the button's face, which moves down with it when pressed.</summary>
    [Serialized]
    private RectTransform? _face;

    /// <summary>The panel's cancel button: Escape and the gamepad's east button also press it.</summary>
    [Serialized]
    private bool _isCancel;

    /// <summary>Focus navigation skips it. For ads, and for buttons with their own shortcut keys.</summary>
    [Serialized]
    private bool _skipsFocus;

    private Plate? _plate;
    private Vector2 _facePosition;
    private bool _isDown;
    private bool _isHovered;
    private float _scale = 1;

    static Button() => Runtime.OnReset(() => AnyPressed = AnyClicked = null);

    /// <summary>Raised when a pointer goes down on any interactable button.</summary>
    public static event Action<Button>? AnyPressed;

    /// <summary>Raised when any button is clicked, for sounds and analytics.</summary>
    public static event Action<Button>? AnyClicked;

    public EngineEvent OnClick => _onClick;

    public bool Interactable
    {
        get => _interactable;
        set => _interactable = value;
    }

    /// <summary>Whether the button and all of its parent canvas groups are interactable.</summary>
    public bool IsInteractable => _interactable && CanvasGroup.AllowsInput(Transform);

    public bool IsFocused => Focus.IsOn(this);

    public bool IsMain
    {
        get => _isMain;
        set => _isMain = value;
    }

    bool IFocusable.SkipsFocus => _skipsFocus;

    bool IFocusable.IsCancel => _isCancel;

    bool IFocusable.AcceptsInput => IsInteractable;

    /// <summary>How far the face is pressed down, 0 to 1.</summary>
    public float Press { get; private set; }

    /// <summary>How much the face is lightened while hovered or focused.</summary>
    public float Light => IsInteractable && (_isHovered || IsFocused) ? 0.12f : 0;

    public void PointerEnter(PointerEvent pointer) => _isHovered = true;

    public void PointerExit(PointerEvent pointer) => _isHovered = _isDown = false;

    public void PointerDown(PointerEvent pointer)
    {
        _isDown = IsInteractable;
        if (_isDown)
            AnyPressed?.Invoke(this);
    }

    public void PointerUp(PointerEvent pointer) => _isDown = false;

    public void PointerClick(PointerEvent pointer) => Click();

    void IFocusable.Press() => Click();

    /// <summary>Clicks the button if it is interactable.</summary>
    public void Click()
    {
        if (!IsActiveAndEnabled || !IsInteractable)
            return;
        AnyClicked?.Invoke(this);
        _onClick.Invoke();
    }

    public void FrameTick()
    {
        var seconds = Time.UnscaledDelta;
        Press = MathUtil.MoveTowards(Press, _isDown ? 1 : 0, seconds / (_isDown ? DownTime : UpTime));
        if (_face is not null && _plate is not null)
            _face.AnchoredPosition = _facePosition - new Vector2(0, _plate.Sink(Press));
        var goal =
            _isDown ? PressedScale
            : _isHovered && IsInteractable ? HoverScale
            : 1;
        if (_scale == goal)
            return;
        _scale = MathUtil.MoveTowards(_scale, goal, seconds * 0.08f / (_isDown ? DownTime : UpTime));
        Transform.LocalScale = new Vector3(_scale, _scale, 1);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _plate = GetComponent<Plate>();
        _facePosition = _face?.AnchoredPosition ?? default;
    }

    protected override void WhenDisabled()
    {
        (_isDown, _isHovered, Press, _scale) = (false, false, 0, 1);
        Transform.LocalScale = Vector3.One;
        base.WhenDisabled();
    }
}
