namespace Vantor;

/// <summary>Sums integer contributions without changing the variable's own value.</summary>
public sealed class IntContributionHandler : ContributionHandler<int>
{
    /// <summary>
    /// Writes the new sum to the variable. Any adjustment by its delegators is applied to this contribution.
    /// </summary>
    public override void SetContributionDelegated(string tag, int value)
    {
        var sum = ContributionValue - GetContribution(tag) + value;
        if (Variable is null || Variable.SetValueDelegated(sum, true, false, null).ShouldChange)
            SetContribution(tag, value + (Variable?.Value ?? sum) - sum);
    }

    protected override int Add(int a, int b) => a + b;

    protected override int Subtract(int a, int b) => a - b;
}
