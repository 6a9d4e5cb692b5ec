using System.Reflection;

namespace Engine;

/// <summary>The base of nodes and tasks: an owner, a title, and parameters that can be bound to the owner's variables.</summary>
public abstract class GraphElement
{
    /// <summary>Set when the owner is initialized.</summary>
    public GraphOwner Owner { get; private set; }

    /// <summary>The element's name in tools and error messages.</summary>
    public virtual string Title => GetType().GetCustomAttribute<GraphInfoAttribute>()?.Title ?? TypeNames.Of(GetType());

    internal virtual void Attach(GraphOwner owner)
    {
        Owner = owner;
        foreach (var field in AuthoredFields.Of(GetType()).All)
            (field.Get(this) as GraphParameter)?.Attach(owner);
    }
}
