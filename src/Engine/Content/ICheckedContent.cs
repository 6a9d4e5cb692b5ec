namespace Engine;

/// <summary>Tells when authored fields that are each fine contradict one another. What is still missing is no mistake: another template may add it.</summary>
public interface ICheckedContent
{
    /// <summary>None when all is well.</summary>
    string? ContentError { get; }
}
