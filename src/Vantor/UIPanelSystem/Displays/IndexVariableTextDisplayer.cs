namespace Vantor;

/// <summary>Keeps a text in sync with a global integer variable.</summary>
public sealed class IndexVariableTextDisplayer : MonoStateComponent
{
    [Serialized]
    private BlackboardKey _blackboardKey;

    [Serialized]
    private intCVK _variableKey;

    /// <summary>Added to the value: 1 shows an index counted from one.</summary>
    [Serialized]
    private int _addition;

    [Serialized]
    private string _prefixText = "";

    [Serialized]
    private string _suffixText = "";

    [Serialized]
    private OrdynText _text;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        if (GlobalBlackboardKeeper.GetVariable(_blackboardKey, _variableKey) is not { } variable)
            return;
        Show(variable.Value);
        this.Subscribe(variable, (s, value) => s.Show(value));
    }

    private void Show(int value) => _text.Text = $"{_prefixText}{value + _addition}{_suffixText}";
}
