namespace Vantor;

public static class TempListExtension
{
    /// <summary>
    /// Returns the list, or if it is null, a new list converted from the other. Elements that are not a
    /// <typeparamref name="TTo"/> become the default value.
    /// </summary>
    public static List<TTo?> GetOrAssignIfNullFrom<TTo, TFrom>(this List<TTo?>? toList, List<TFrom> fromList) =>
        toList ?? fromList.ConvertAll(static item => item is TTo match ? match : default);
}
