namespace Vantor;

/// <summary>Saves and loads individual values of any type.</summary>
public static class KSaveboxExtensions
{
    /// <summary>
    /// Returns the saved value. If it is missing or unreadable, generates a default and saves it immediately.
    /// </summary>
    public static T Load<T>(this T loaded, string key, string path, Func<T> defaultGenerator)
    {
        var store = new SaveStore(path);
        if (store.Has(key))
        {
            try
            {
                VSerialization.SerixDeserialize(ref loaded, [], store.GetText(key));
                return loaded;
            }
            catch (FormatException error)
            {
                store.MarkDamaged();
                Log.Error($"{path}: {key} was reset to its default. {error.Message}");
            }
        }
        var value = defaultGenerator();
        value.Save(key, path);
        return value;
    }

    public static void Save<T>(this T saved, string key, string path)
    {
        VSerialization.SerixSerialize(saved, out _, out var json);
        var store = new SaveStore(path);
        store.Set(key, json);
        store.Save();
    }
}
