namespace Tests;

internal static class Keys
{
    private static int _made;

    /// <summary>Creates a key with a unique id unless one is given, since variables are found by id.</summary>
    public static T Make<T>(string? id = null)
        where T : CustomVariableKey, new()
    {
        id ??= $"key {_made++}";
        return Authored.With(new T { Name = id }, "_id", id);
    }
}
