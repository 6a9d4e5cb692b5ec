/*
 * Defines the keys for basic values, vectors and lists of them. The bool, number and string keys,
 * and their plain lists, also parse text; malformed text throws instead of returning null. The
 * remaining keys inherit a parser that returns null.
 */
namespace Vantor;

/// <summary>Marks the keys that a numeric variable field accepts.</summary>
public interface INumericVariableKey;

public sealed class boolCVK : CustomVariableKey<bool>
{
    /// <summary>
    /// Accepts "true" and "False" in any letter case, but throws a FormatException for "1".
    /// </summary>
    public override object GetBoxedValueByString(string text) => bool.Parse(text);
}

public sealed class intCVK : CustomVariableKey<int>, INumericVariableKey
{
    /// <summary>
    /// Text such as "1.5" throws a FormatException, and a number beyond the int range an
    /// OverflowException.
    /// </summary>
    public override object GetBoxedValueByString(string text) => int.Parse(text);
}

public sealed class floatCVK : CustomVariableKey<float>, INumericVariableKey
{
    public override object GetBoxedValueByString(string text) => Parse(text);

    /// <summary>Rejects NaN and out-of-range numbers, which <see cref="float.Parse(string)"/> accepts.</summary>
    internal static float Parse(string text) =>
        float.Parse(text) is var value && float.IsFinite(value)
            ? value
            : throw new FormatException($"{text} is not a finite number.");
}

public sealed class stringCVK : CustomVariableKey<string>
{
    public override object GetBoxedValueByString(string text) => text;
}

public sealed class ListintCVK : CustomVariableKey<List<int>>
{
    /// <summary>
    /// "1;2;3" gives three numbers. An empty piece, as in "1;", makes int.Parse throw, so no
    /// partial list is returned.
    /// </summary>
    public override object GetBoxedValueByString(string text) => text.Split(';').Select(int.Parse).ToList();
}

public sealed class ListfloatCVK : CustomVariableKey<List<float>>
{
    /// <summary>
    /// Each piece gets the finite check of floatCVK, so one NaN rejects the whole list.
    /// </summary>
    public override object GetBoxedValueByString(string text) => text.Split(';').Select(floatCVK.Parse).ToList();
}

public sealed class ListstringCVK : CustomVariableKey<List<string>>
{
    /// <summary>
    /// Empty pieces are kept and nothing is trimmed: "a;;b" gives three strings.
    /// </summary>
    public override object GetBoxedValueByString(string text) => text.Split(';').ToList();
}

public sealed class DateTimeCVK : CustomVariableKey<DateTime>;

public sealed class Vector2CVK : CustomVariableKey<Vector2>;

public sealed class Vector3CVK : CustomVariableKey<Vector3>;

public sealed class QuaternionCVK : CustomVariableKey<Quaternion>;

/// <summary>
/// Unlike the List keys above, it supports AddTo and RemoveFrom and starts with an empty list, but
/// has no text parser.
/// </summary>
public sealed class ListVector3CVK : ListCustomVariableKey<Vector3>;

public sealed class ListHashSetstringCVK : ListHashSetCustomVariableKey<string>;

public sealed class Vector3ContributionHandlerCVK : CustomVariableKey<Vector3ContributionHandler>;
