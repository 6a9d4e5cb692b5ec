using System.Globalization;

namespace Engine;

/// <summary>Values that are written as a single string or number.</summary>
internal static class Scalars
{
    private static readonly CultureInfo Culture = CultureInfo.InvariantCulture;

    public static bool Include(Type type) =>
        type.IsEnum
        || Type.GetTypeCode(type) != TypeCode.Object
        || type == typeof(TimeSpan)
        || type == typeof(Guid)
        || type == typeof(Type);

    /// <summary>The value as text that <see cref="Parse"/> reads back without loss.</summary>
    public static string Format(object value) =>
        value switch
        {
            DateTime time => time.ToString("O", Culture),
            Type type => TypeNames.Of(type),
            IFormattable number => number.ToString(null, Culture),
            _ => value.ToString()!,
        };

    /// <summary>Throws <see cref="FormatException"/> or <see cref="OverflowException"/> for text that isn't such a value.</summary>
    public static object Parse(string text, Type type)
    {
        if (type.IsEnum)
            return Enum.TryParse(type, text, out var member)
                ? member
                : throw new FormatException($"\"{text}\" is not one of {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(TimeSpan))
            return TimeSpan.Parse(text, Culture);
        if (type == typeof(Guid))
            return Guid.Parse(text);
        if (type == typeof(Type))
            return TypeNames.Find(text) ?? throw new FormatException(TypeNames.WhyNotFound(text));
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => text,
            TypeCode.DateTime => DateTime.Parse(text, Culture, DateTimeStyles.RoundtripKind),
            _ => Convert.ChangeType(text, type, Culture),
        };
    }
}
