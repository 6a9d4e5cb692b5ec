/*
 * Describes a disabling condition as data: property names, one test value, and two flags for how
 * to compare and combine. The shared base constructor validates and stores these, and the sealed
 * classes differ only in how many names they take and which combining flag they pass. Nothing here
 * reads the properties or evaluates the condition.
 */
namespace Vantor;

/// <summary>
/// Disables a field in editor tools while other properties equal, or differ from, a bool or enum value.
/// </summary>
public abstract class DisableIfBase : CombinablePropertyAttribute, IPropertyDisabler
{
    public readonly string[] propertyNames;
    /// <summary>
    /// Boxed, so compare it with Equals; the == operator on object would compare references.
    /// </summary>
    public readonly object testValue;

    /// <summary>True to disable on equality, false on inequality.</summary>
    public readonly bool disableResult;
    /// <summary>
    /// True for DisableIf and DisableIfAll, false for DisableIfAny. With a single name both ways of
    /// combining agree.
    /// </summary>
    public readonly bool isAndOperation;

    protected DisableIfBase(string[] propertyNames, object? equalTo, object? notEqualTo, bool isAndOperation)
    {
        // Throws when both values are given or both are missing, so null cannot be a test value.
        // Attribute constructors run when the attribute is read by reflection, so a mistake shows
        // up then and not at compile time.
        if (equalTo is null == notEqualTo is null)
            throw new ArgumentException("Must specify exactly one of 'equalTo' or 'notEqualTo'.");
        (this.propertyNames, this.isAndOperation) = (propertyNames, isAndOperation);
        (testValue, disableResult) = (equalTo ?? notEqualTo!, equalTo is not null);
        // Numbers and strings are rejected. For example, isNotEqualTo: true passes and yields
        // testValue true with disableResult false.
        if (testValue is not (bool or Enum))
            throw new ArgumentException("Only values of bool or Enum are allowed in comparisons using DisableIf.");
    }
}

public sealed class DisableIf(string propertyName, object? isEqualTo = null, object? isNotEqualTo = null)
    : DisableIfBase([propertyName], isEqualTo, isNotEqualTo, isAndOperation: true);

public sealed class DisableIfAll : DisableIfBase
{
    /// <summary>
    /// A bool or enum passed third by position becomes areEqualTo, whereas a third string selects
    /// the overload with three names. Inequality needs the named argument areNotEqualTo.
    /// </summary>
    public DisableIfAll(
        string propertyName1,
        string propertyName2,
        object? areEqualTo = null,
        object? areNotEqualTo = null
    )
        : base([propertyName1, propertyName2], areEqualTo, areNotEqualTo, isAndOperation: true) { }

    public DisableIfAll(
        string propertyName1,
        string propertyName2,
        string propertyName3,
        object? areEqualTo = null,
        object? areNotEqualTo = null
    )
        : base([propertyName1, propertyName2, propertyName3], areEqualTo, areNotEqualTo, isAndOperation: true) { }

    public DisableIfAll(
        string propertyName1,
        string propertyName2,
        string propertyName3,
        string propertyName4,
        object? areEqualTo = null,
        object? areNotEqualTo = null
    )
        : base(
            [propertyName1, propertyName2, propertyName3, propertyName4],
            areEqualTo,
            areNotEqualTo,
            isAndOperation: true
        ) { }
}

/// <summary>
/// Takes the same arguments as DisableIfAll, and the same checks in the base constructor apply.
/// </summary>
public sealed class DisableIfAny : DisableIfBase
{
    public DisableIfAny(
        string propertyName1,
        string propertyName2,
        object? areEqualTo = null,
        object? areNotEqualTo = null
    )
        : base([propertyName1, propertyName2], areEqualTo, areNotEqualTo, isAndOperation: false) { }

    public DisableIfAny(
        string propertyName1,
        string propertyName2,
        string propertyName3,
        object? areEqualTo = null,
        object? areNotEqualTo = null
    )
        : base([propertyName1, propertyName2, propertyName3], areEqualTo, areNotEqualTo, isAndOperation: false) { }

    public DisableIfAny(
        string propertyName1,
        string propertyName2,
        string propertyName3,
        string propertyName4,
        object? areEqualTo = null,
        object? areNotEqualTo = null
    )
        : base(
            [propertyName1, propertyName2, propertyName3, propertyName4],
            areEqualTo,
            areNotEqualTo,
            isAndOperation: false
        ) { }
}
