namespace Vantor;

public static class TempListExtension
{
    /// <summary>The list itself, or, without one, a new list of the other's elements; what isn't a <typeparamref name="TTo"/> becomes none.</summary>
    public static List<TTo?> GetOrAssignIfNullFrom<TTo, TFrom>(this List<TTo?>? toList, List<TFrom> fromList) =>
        toList ?? fromList.ConvertAll(static item => item is TTo match ? match : default);
}
