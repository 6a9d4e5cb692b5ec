namespace Engine;

/// <summary>
/// Marks a string, or a list of strings, that names something outside its own content; the content check reports
/// unknown names.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class NameAttribute : Attribute
{
    /// <summary>What is named, for the error message.</summary>
    internal abstract string Kind { get; }

    internal abstract bool Exists(string name);
}

public sealed class SceneNameAttribute : NameAttribute
{
    internal override string Kind => "scene";

    internal override bool Exists(string name) => Scenes.Exists(name);
}

/// <summary>Marks names of tags of scene objects.</summary>
public sealed class TagNameAttribute : NameAttribute
{
    internal override string Kind => "tag";

    internal override bool Exists(string name) => Layers.HasTag(name);
}

public sealed class LayerNameAttribute : NameAttribute
{
    internal override string Kind => "layer";

    internal override bool Exists(string name) => Layers.Named(name) >= 0;
}
