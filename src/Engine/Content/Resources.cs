namespace Engine;

/// <summary>Everything under the content folder, by path without ending.</summary>
public static class Resources
{
    /// <summary>The asset or template of that path; none when it doesn't exist or has another type.</summary>
    public static T? Load<T>(string path)
        where T : class => throw new NotImplementedException();

    /// <summary>Every asset of a type below a folder, ordered by path.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string folder)
        where T : class => throw new NotImplementedException();

    internal static SceneContent? LoadScene(string name) => null;
}
