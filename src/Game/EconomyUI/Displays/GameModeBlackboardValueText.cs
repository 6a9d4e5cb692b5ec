namespace Game;

/// <summary>Shows a global variable of any type between a prefix and a suffix, and follows its changes.</summary>
public sealed class GameModeBlackboardValueText : DirezizGameModeBehaviour
{
    [Serialized]
    private string _prefix = "";

    [Serialized]
    private string _suffix = "";

    [Serialized]
    private BlackboardKey _blackboardKey;

    [Serialized]
    private CustomVariableKey _variableKey;

    /// <summary>Defaults to the one on the same object.</summary>
    [Serialized]
    private OrdynText? _text;

    private IVariable? _displayedVariable;
    private Action? _unsubscribe;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (_displayedVariable is not null)
            return;
        _text ??= GetComponent<OrdynText>();
        if (GlobalBlackboardKeeper.Get(_blackboardKey)?.HasKey(_variableKey, withFinders: true) != true)
        {
            Log.Error(
                $"bb {_blackboardKey} is not contained in global bb's or bb does not contain the key {_variableKey}",
                this
            );
            return;
        }
        var variable = _displayedVariable = GlobalBlackboardKeeper.GetVariableBoxed(_blackboardKey, _variableKey)!;
        // The untyped change event alone is never raised.
        _unsubscribe = variable.SubscribeToValue(() => UpdateText(variable));
        UpdateText(variable);
    }

    public void UpdateText(IVariable changedVar) => _text!.Text = $"{_prefix}{_displayedVariable!.BoxedValue}{_suffix}";

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _unsubscribe?.Invoke();
    }
}
