/*
 * Subscribes to the variable on enter, rewrites the text on each change and unsubscribes on exit.
 */
using System.Globalization;

namespace Vantor;

/// <summary>Displays a float variable as text while it is entered.</summary>
public sealed class FloatVariableTextDisplay : MonoStateComponent
{
    [Serialized]
    private VarField<floatCVK, float> _variable = new();

    [Serialized]
    private Text _text;

    private readonly VariableSubscriptions<float> _changes;

    public FloatVariableTextDisplay() => _changes = new(_ => Show());

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _changes.Subscribe(_variable.Get(VariableBlackboard));
        // Shows the current value at once instead of waiting for a change.
        Show();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _changes.UnsubscribeAll();
    }

    /// <summary>
    /// Rounds to seven significant digits and uses the current culture's separators, so 1234.5678
    /// reads 1234.568 or 1234,568.
    /// </summary>
    private void Show() => _text.Value = _variable.Value.ToString("G7", CultureInfo.CurrentCulture);
}
