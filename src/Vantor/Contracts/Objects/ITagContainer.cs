namespace Vantor;

/// <summary>Holds a set of string tags.</summary>
public interface ITagContainer : IComponentInterface
{
    HashSet<string> Tags { get; }
}
