namespace Vantor;

/// <summary>Keeps a text in sync with a variable of a global graph blackboard.</summary>
public sealed class GlobalBlackboardVariableTextDisplayer : MonoStateComponent
{
    [Serialized]
    private BlackboardKey _blackboardKey;

    [Serialized]
    private CustomVariableKey _variableKey;

    [Serialized]
    private string _prefixText = "";

    [Serialized]
    private string _suffixText = "";

    [Serialized]
    private Text _text;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        if (GraphBlackboard.FindGlobal(_blackboardKey.BlackboardID)?.GetVariable(_variableKey.ID) is not { } variable)
        {
            Log.Error($"No global graph blackboard {_blackboardKey.BlackboardID} holds {_variableKey.ID}.", this);
            return;
        }
        Show(variable.value);
        this.Subscribe(
            variable,
            (v, h) => v.onValueChanged += h,
            (v, h) => v.onValueChanged -= h,
            (GlobalBlackboardVariableTextDisplayer s, object? value) => s.Show(value)
        );
    }

    private void Show(object? value) => _text.Value = $"{_prefixText}{value}{_suffixText}";
}
