namespace Vantor.Flowix;

internal static class ParameterExtensions
{
    /// <summary>The parameter as node titles show it.</summary>
    public static string TitleText(this GraphParameter parameter) => parameter.IsUnset ? "[NULL]" : $"{parameter}";
}
