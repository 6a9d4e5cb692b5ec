namespace Vantor;

/// <summary>Gives its object one text tag.</summary>
public interface ITagDefiner
{
    string Tag { get; }
}
