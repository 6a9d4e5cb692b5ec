namespace Vantor;

/// <summary>Keeps the variable's value equal to the sum of the contributions.</summary>
public sealed class Vector3ContributionHandler : ContributionHandler<Vector3>
{
    public override void SetContribution(string tag, Vector3 value)
    {
        base.SetContribution(tag, value);
        WriteSum();
    }

    public override bool RemoveContribution(string tag)
    {
        var removed = base.RemoveContribution(tag);
        if (removed)
            WriteSum();
        return removed;
    }

    public override void SetContributionDelegated(string tag, Vector3 value) =>
        Log.Error("Not implemented for Vector3!");

    protected override Vector3 Add(Vector3 a, Vector3 b) => a + b;

    protected override Vector3 Subtract(Vector3 a, Vector3 b) => a - b;

    private void WriteSum()
    {
        if (Variable is not null)
            Variable.Value = ContributionValue;
    }
}
