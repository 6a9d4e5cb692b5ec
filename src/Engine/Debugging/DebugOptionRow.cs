namespace Engine;

/// <summary>Shows one option or action of the console with the control that fits it.</summary>
public sealed class DebugOptionRow : Component, IFrameTick
{
    [Serialized]
    private Text _name;

    [Serialized]
    private Toggle? _toggle;

    [Serialized]
    private InputField? _field;

    [Serialized]
    private Button? _button;

    private DebugOption? _option;
    private object? _shown;

    public void Bind(string name, Action action)
    {
        Name = _name.Value = name;
        _button?.OnClick.AddListener(action);
    }

    public void Bind(DebugOption option)
    {
        _option = option;
        Name = _name.Value = option.Name;
        Show(option.Get());
        _toggle?.OnValueChanged.AddListener(isOn => option.Set(isOn));
        _field?.Submitted += Submit;
        if (option.ValueType != typeof(string))
            _field?.Stepped += direction => Submit($"{Convert.ToDouble(option.Get()) + direction}");
    }

    public void FrameTick()
    {
        if (_option?.Get() is var value && !Equals(value, _shown))
            Show(value);
    }

    /// <summary>Text that is not a finite number of the option's type leaves the option unchanged.</summary>
    private void Submit(string text)
    {
        var option = _option!;
        if (option.ValueType == typeof(string))
            option.Set(text);
        else if (option.ValueType == typeof(int) && int.TryParse(text, out var integer))
            option.Set(integer);
        else if (option.ValueType == typeof(float) && float.TryParse(text, out var number) && float.IsFinite(number))
            option.Set(number);
        Show(option.Get());
    }

    private void Show(object? value)
    {
        _shown = value;
        _toggle?.IsOn = value is true;
        _field?.Value = value is float number ? number.ToString("0.#") : value?.ToString() ?? "";
    }
}
