namespace Engine;

/// <summary>
/// Reports authored fields that are valid on their own but contradict each other. A missing value is not an error: a
/// derived template may set it.
/// </summary>
public interface ICheckedContent
{
    /// <summary>The error message; null if the content is valid.</summary>
    string? ContentError { get; }
}
