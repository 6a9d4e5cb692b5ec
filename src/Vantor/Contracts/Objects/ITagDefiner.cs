namespace Vantor;

/// <summary>Adds one string tag to its object.</summary>
public interface ITagDefiner
{
    string Tag { get; }
}
