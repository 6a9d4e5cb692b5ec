namespace Game;

/// <summary>Shows a global integer between a prefix and a suffix, and follows its changes.</summary>
public sealed class GameModeBlackboardIntText : DirezizGameModeBehaviour
{
    [Serialized]
    private string _prefix = "";

    [Serialized]
    private string _suffix = "";

    [Serialized]
    private BlackboardKey _blackboardKey;

    [Serialized]
    private intCVK _variableKey;

    /// <summary>Added to the value before it is shown.</summary>
    [Serialized]
    private int _addition;

    [Serialized]
    private Text _text;

    private IVariable<int>? _displayedVariable;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (_displayedVariable is not null || (_displayedVariable = _variableKey.GetGlobal(_blackboardKey)) is null)
            return;
        _displayedVariable.onVariableValueChanged += UpdateText;
        UpdateText(0);
    }

    public void UpdateText(int value) => _text.Value = $"{_prefix}{_displayedVariable!.Value + _addition}{_suffix}";

    protected override void OnValidDestroy()
    {
        _displayedVariable?.onVariableValueChanged -= UpdateText;
        _displayedVariable = null;
        base.OnValidDestroy();
    }
}
