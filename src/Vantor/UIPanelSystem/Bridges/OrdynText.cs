namespace Vantor;

/// <summary>A text display that reports its changes.</summary>
public sealed class OrdynText : Component, IAuthoringStep
{
    /// <summary>Defaults to the display on the same object.</summary>
    [Serialized]
    private Text _display;

    /// <summary>A hint for a localization layer: translate each word separately.</summary>
    [Serialized]
    private bool _wordByWord;

    [Serialized]
    private string _text = "";

    static OrdynText() => Runtime.OnReset(() => localizationPass = null);

    /// <summary>For a localization layer to call; takes the component, the old text and the new one.</summary>
    public static event Func<OrdynText, string, string, string> onTextChangedLocalizationPass
    {
        add => localizationPass += value;
        remove => localizationPass -= value;
    }

    /// <summary>Carries the old text, then the new one.</summary>
    public event Action<OrdynText, string, string>? onTextChanged;

    public static Func<OrdynText, string, string, string>? localizationPass { get; private set; }

    public bool WordByWord => _wordByWord;

    public string Text
    {
        get => _text;
        set
        {
            var old = _text;
            _text = value;
            if (old != value)
                onTextChanged?.Invoke(this, old, value);
            _display.Value = _text;
        }
    }

    public string text
    {
        get => _text;
        set => Text = value;
    }

    void IAuthoringStep.Author() => _display ??= GetComponent<Text>()!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (SingletonInstance<ILocalizationSingleton>.Instance is not { } localization)
            return;
        _text = _display.Value;
        if (localization.ForbidBoldText)
            _display.Bold = Math.Min(_display.Bold, 0);
    }
}
