/*
 * Combines several evaluators into one verdict on an enter or an exit. Both checks run the same
 * loop, which counts the members that accept and hands the count to the subclass, whose IsEnough
 * sets the threshold. Blackboard preparation is passed on to the members as well.
 */
namespace Vantor;

/// <summary>Always evaluates every member, because members may record the object. Members are not cleared.</summary>
public abstract class CompositeEEE : EnterExitEvaluator
{
    protected abstract List<EnterExitEvaluator> Members { get; }

    public override void PrepareBlackboardUsage(IVariableBlackboard detectorBB)
    {
        foreach (var member in Members)
            member.PrepareBlackboardUsage(detectorBB);
    }

    public override bool EvaluateEnter(EnterExitDetectedInfo info) => Evaluate(info, isEnter: true);

    public override bool EvaluateExit(EnterExitDetectedInfo info) => Evaluate(info, isEnter: false);

    protected abstract bool IsEnough(int accepting);

    private bool Evaluate(EnterExitDetectedInfo info, bool isEnter)
    {
        var accepting = 0;
        foreach (var member in Members)
            if (isEnter ? member.EvaluateEnter(info) : member.EvaluateExit(info))
                accepting++;
        return IsEnough(accepting);
    }
}

public sealed class ANDFilterEEE : CompositeEEE
{
    [Serialized]
    private List<EnterExitEvaluator> _detectorFilters = [];

    protected override List<EnterExitEvaluator> Members => _detectorFilters;

    /// <summary>
    /// An empty list accepts, since 0 == 0; with three members, two acceptances are not enough.
    /// </summary>
    protected override bool IsEnough(int accepting) => accepting == Members.Count;
}

public sealed class ORFilterEEE : CompositeEEE
{
    [Serialized]
    private List<EnterExitEvaluator> _evaluators = [];

    protected override List<EnterExitEvaluator> Members => _evaluators;

    /// <summary>
    /// An empty list rejects, since 0 &gt; 0 is false, which is the opposite of the AND case.
    /// </summary>
    protected override bool IsEnough(int accepting) => accepting > 0;
}
