/*
 * Compares pairs of numeric fields and joins the results with AND or OR. BeginForAny resolves both
 * fields of each entry for the current main, which must happen before OnEvaluate tests them.
 */
namespace Vantor;

public enum NumberComparisonMode
{
    Greater,
    GreaterOrEqual,
    Smaller,
    SmallerOrEqual,
    Equal,
}

/// <summary>True when all of its comparisons hold, or any one of them.</summary>
public sealed class NumericSOCondition : SOCondition
{
    [Serialized]
    private List<Entry> _entries = [];

    [Serialized]
    private bool _evaluateAsOR;

    protected override void BeginForAny()
    {
        foreach (var entry in _entries)
            entry.Resolve(Main);
    }

    /// <summary>
    /// An empty list passes with AND and fails with OR.
    /// </summary>
    protected override bool OnEvaluate() => _entries.Combine(_evaluateAsOR, entry => entry.Test());

    public sealed class Entry
    {
        /// <summary>Negates the result.</summary>
        [Serialized]
        private bool _not;

        [Serialized]
        private NumericVariableField _tested = new();

        [Serialized]
        private NumericVariableField _against = new();

        [Serialized]
        private NumberComparisonMode _comparison;

        public void Resolve(IMainBehaviour? main)
        {
            _tested.Get(main);
            _against.Get(main);
        }

        /// <summary>
        /// The negation applies to the result of the whole switch: 5 Greater 3 is true, and false
        /// with _not set. A mode not listed counts as true before the negation, so with _not it
        /// fails.
        /// </summary>
        public bool Test() =>
            _not
            ^ _comparison switch
            {
                NumberComparisonMode.Greater => _tested.Value > _against.Value,
                NumberComparisonMode.GreaterOrEqual => _tested.Value >= _against.Value,
                NumberComparisonMode.Smaller => _tested.Value < _against.Value,
                NumberComparisonMode.SmallerOrEqual => _tested.Value <= _against.Value,
                NumberComparisonMode.Equal => _tested.Value == _against.Value,
                _ => true,
            };
    }
}
