namespace Vantor;

/// <summary>
/// Installs an authored value without copying it, so the overrider and the variable share the instance.
/// </summary>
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
