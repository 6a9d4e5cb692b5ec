using System.Reflection;

namespace Engine;

/// <summary>The base of nodes and tasks: an owner, a title, and parameters that can be bound to the owner's variables.</summary>
public abstract class GraphElement
{
    /// <summary>Set when the owner is initialized.</summary>
    public GraphOwner Owner { get; private set; } = null!;

    /// <summary>The element's name in tools and error messages.</summary>
    public virtual string Title => GetType().GetCustomAttribute<GraphInfoAttribute>()?.Title ?? TypeNames.Of(GetType());

    /// <summary>Its parameters, by their names in content.</summary>
    internal virtual IEnumerable<(string Name, GraphParameter Parameter)> Parameters =>
        from setting in AuthoredFields.Of(GetType()).All
        let parameter = setting.Get(this) as GraphParameter
        where parameter is not null
        select (setting.Name, parameter);

    internal void Attach(GraphOwner owner)
    {
        Owner = owner;
        foreach (var (_, parameter) in Parameters)
            parameter.Attach(owner);
    }
}
