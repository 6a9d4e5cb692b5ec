/*
 * Shows the current string on entry and reads the variable again on each change.
 */
namespace Vantor;

/// <summary>Keeps a text in sync with a string variable.</summary>
public sealed class OnChangeStringSetText : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<stringCVK, string> _textString = new();

    [Serialized]
    private Text _text;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(_textString.Get(VariableBlackboard), (s, _) => s.Show());
        Show();
    }

    /// <summary>
    /// A null string becomes empty text.
    /// </summary>
    private void Show() => _text.Value = _textString.Value ?? "";
}
