namespace Engine;

/// <summary>
/// Reports errors that only complete content can show, such as an index past the end of another object's list. Only the
/// content check asks for them.
/// </summary>
public interface IValidatedContent
{
    IEnumerable<ContentError> Validate();
}

/// <summary>An error in authored content.</summary>
/// <param name="Field">The field that is wrong, by its name in content.</param>
/// <param name="Text">The field's text, if others of that name have a different one.</param>
public readonly record struct ContentError(string Message, string Field, string? Text = null);
