namespace Vantor;

/// <summary>True when all of its flags are, or any one of them.</summary>
public sealed class BoolSOCondition : SOCondition
{
    [Serialized]
    private List<RelationVariableField<boolCVK, bool>> _booleanFields = [];

    [Serialized]
    private bool _evaluateAsOR;

    protected override void BeginForAny()
    {
        foreach (var flag in _booleanFields)
            flag.GetByMain(Main);
    }

    protected override bool OnEvaluate() => _booleanFields.Combine(_evaluateAsOR, flag => flag.Value);
}
