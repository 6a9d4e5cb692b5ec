namespace Vantor;

/// <summary>Something that carries text tags.</summary>
public interface ITagContainer : IComponentInterface
{
    HashSet<string> Tags { get; }
}
