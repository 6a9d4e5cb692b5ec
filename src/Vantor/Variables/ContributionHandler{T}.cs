namespace Vantor;

/// <summary>Tracks the tagged contributions to a variable's value and their sum.</summary>
public abstract class ContributionHandler<T>
{
    private readonly Dictionary<string, T> _contribution = [];
    private T _contributionValue;

    public IVariable<T>? Variable;

    public IReadOnlyDictionary<string, T> Contribution => _contribution;

    public T ContributionValue => _contributionValue;

    public virtual void SetContribution(string tag, T value)
    {
        if (_contribution.TryGetValue(tag, out var old))
            _contributionValue = Subtract(_contributionValue, old);
        _contribution[tag] = value;
        _contributionValue = Add(_contributionValue, value);
    }

    public abstract void SetContributionDelegated(string tag, T value);

    public bool ContainsContribution(string tag) => _contribution.ContainsKey(tag);

    /// <summary>Returns the contribution with this tag, or zero if there is none.</summary>
    public T GetContribution(string tag) => _contribution.GetValueOrDefault(tag)!;

    public virtual bool RemoveContribution(string tag)
    {
        if (!_contribution.Remove(tag, out var old))
            return false;
        _contributionValue = Subtract(_contributionValue, old);
        return true;
    }

    /// <summary>
    /// Binds the handler to a variable, whose current value becomes the contribution tagged "Default".
    /// </summary>
    internal ContributionHandler<T> For(IVariable<T> variable)
    {
        Variable = variable;
        SetContribution("Default", variable.Value);
        return this;
    }

    protected abstract T Add(T a, T b);

    protected abstract T Subtract(T a, T b);
}
