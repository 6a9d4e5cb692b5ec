namespace Vantor;

/// <summary>Writes an authored value itself: from then on the overrider and the variable share it.</summary>
public abstract class ValueOverrider : VariableBlackboardOverrider
{
    protected abstract CustomVariableKey? Key { get; }

    protected abstract object Value { get; }

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        if (!blackboard.Refuses(Key))
            blackboard.SetValueOrCreateNewAndSet(Key, Value);
    }
}

public sealed class ListButtonVBO : ValueOverrider
{
    [Serialized]
    private List<Button> _buttons = [];

    [Serialized]
    private ListButtonCVK? _buttonCVK;

    protected override CustomVariableKey? Key => _buttonCVK;

    protected override object Value => _buttons;
}
