namespace Drevno;

/// <summary>A goal that reports its own progress to an <see cref="EC_ConditionTarget"/>.</summary>
public interface IEndingConditionTarget
{
    Action? OnComplete { get; set; }

    float Percentage { get; }

    bool IsCompleted { get; }
}

/// <summary>Completes when all of its targets have.</summary>
public sealed class EC_ConditionTarget : EndingCondition
{
    [Serialized]
    public IEndingConditionTarget[] Conditions = [];

    public override bool CheckEnded() => Array.TrueForAll(Conditions, static target => target.IsCompleted);

    public override float GetPercentage() =>
        Conditions
            .Reduce(static (sum, one) => sum + one, static target => target.Percentage, 0)
            .FractionOf(Conditions.Length);
}
