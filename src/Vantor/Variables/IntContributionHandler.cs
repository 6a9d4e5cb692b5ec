namespace Vantor;

/// <summary>Sums whole numbers beside the variable's own value, which stays as it is.</summary>
public sealed class IntContributionHandler : ContributionHandler<int>
{
    /// <summary>Writes the new sum into the variable; what its delegators take away or add falls on this part.</summary>
    public override void SetContributionDelegated(string tag, int value)
    {
        var sum = ContributionValue - GetContribution(tag) + value;
        if (Variable is null || Variable.SetValueDelegated(sum, true, false, null).ShouldChange)
            SetContribution(tag, value + (Variable?.Value ?? sum) - sum);
    }

    protected override int Add(int a, int b) => a + b;

    protected override int Subtract(int a, int b) => a - b;
}
