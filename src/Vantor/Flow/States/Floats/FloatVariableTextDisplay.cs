using System.Globalization;

namespace Vantor;

/// <summary>Shows a number and its changes while it is entered.</summary>
public sealed class FloatVariableTextDisplay : MonoStateComponent
{
    [Serialized]
    private VarField<floatCVK, float> _variable = new();

    [Serialized]
    private Text _text;

    private IVariable<float>? _shown;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _shown = _variable.Get(VariableBlackboard);
        OnValueChanged(_variable.Value);
        if (_shown is not null)
            _shown.onVariableValueChanged += OnValueChanged;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (_shown is not null)
            _shown.onVariableValueChanged -= OnValueChanged;
    }

    private void OnValueChanged(float value) =>
        _text.Value = _variable.Value.ToString("G7", CultureInfo.CurrentCulture);
}
