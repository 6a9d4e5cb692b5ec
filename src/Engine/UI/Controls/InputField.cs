namespace Engine;

/// <summary>A single-line text field, edited after a press. Enter or a click submits, Escape cancels.</summary>
[RequiresRectTransform]
public sealed class InputField : Graphic, IFocusable, IPointerClick, IFrameTick
{
    private const int MaxLength = 80;
    private const float Radius = 10;

    [Serialized]
    private Text _label;

    [Serialized]
    private string _placeholder = "...";

    private static InputField? _editing;
    private string _value = "";
    private string _draft = "";
    private int _beganInFrame;

    static InputField() => Runtime.OnReset(() => _editing = null);

    public event Action<string>? Submitted;

    /// <summary>Raised with -1 or 1 by the left and right keys; without a subscriber those move the focus.</summary>
    public event Action<int>? Stepped;

    /// <summary>While true, keys are text and don't move the focus.</summary>
    public static bool IsTyping => _editing is not null;

    public string Value
    {
        get => _value;
        set
        {
            _value = value;
            Show();
        }
    }

    public bool AcceptsInput => CanvasGroup.AllowsInput(Transform);

    public void PointerClick(PointerEvent pointer) => Press();

    /// <summary>Begins with an empty line; submitting it empty keeps the value.</summary>
    public void Press()
    {
        _editing?.EndEditing(submits: true);
        (_editing, _draft, _beganInFrame) = (this, "", Time.FrameCount);
        Show();
    }

    public void Step(int direction) => Stepped?.Invoke(direction);

    public bool TakesStep(int direction)
    {
        Step(direction);
        return Stepped is not null;
    }

    public void FrameTick()
    {
        if (_editing != this || Time.FrameCount == _beganInFrame)
            return;
        if (Input.WasPressed(Key.Backspace) && _draft.Length > 0)
            _draft = _draft[..^1];
        if (_draft.Length < MaxLength)
            _draft += Input.Text;
        Show();
        if (Input.WasPressed(Key.Enter) || Input.WasPressed(PadButton.South) || Input.WasPressed(MouseButton.Left))
            EndEditing(submits: true);
        else if (Input.WasPressed(Key.Escape) || Input.WasPressed(PadButton.East))
            EndEditing(submits: false);
    }

    protected override void WhenDisabled()
    {
        if (_editing == this)
            EndEditing(submits: false);
        base.WhenDisabled();
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var box = new Rect(0, 0, size.X, size.Y);
        if (Focus.IsOn(this) || _editing == this)
            paint.Box(box.Inset(-3), Radius + 3, Color.White);
        paint.Box(box, Radius, Color);
    }

    private void EndEditing(bool submits)
    {
        _editing = null;
        if (submits && _draft != "")
            Submitted?.Invoke(_value = _draft);
        Show();
    }

    private void Show() =>
        _label.Value =
            _editing == this ? _draft + "|"
            : _value == "" ? _placeholder
            : _value;
}
