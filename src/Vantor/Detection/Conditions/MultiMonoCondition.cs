namespace Vantor;

/// <summary>Combines other conditions. It begins its members but does not end them.</summary>
public sealed class MultiMonoCondition : MonoCondition
{
    [Serialized]
    private Mode _mode = Mode.AND;

    [Serialized]
    private List<MonoCondition> _monoConditions = [];

    public enum Mode
    {
        OR,
        AND,
    }

    protected override void BeginForAny()
    {
        foreach (var member in _monoConditions)
            member.Begin(Main);
    }

    protected override bool OnEvaluate() => _monoConditions.Combine(_mode == Mode.OR, member => member.Evaluate());
}
