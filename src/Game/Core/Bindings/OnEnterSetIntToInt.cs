/*
 * Both fields are looked up on the state's blackboard before the single copy on enter, so later
 * changes to the source are not followed.
 */
namespace Game;

/// <summary>Copies one integer variable into another and finishes.</summary>
public sealed class OnEnterSetIntToInt : MonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _from = new();

    [Serialized]
    private VarField<intCVK, int> _to = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _from.Get(VariableBlackboard);
        _to.Get(VariableBlackboard);
        _to.Value = _from.Value;
        FinishIfNot();
    }
}
