namespace Vantor;

/// <summary>Sets a key variable, possibly to null, then finishes.</summary>
public sealed class OnEnterSetGenericKeyState : MonoStateComponent
{
    [Serialized]
    private VariableField<GenericKeyCVK, GenericKey> _key = new();

    [Serialized]
    private GenericKey? _value;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _key.Get(VariableBlackboard);
        _key.Value = _value;
        FinishIfNot();
    }
}
