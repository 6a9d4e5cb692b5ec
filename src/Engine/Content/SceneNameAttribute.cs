namespace Engine;

/// <summary>Marks a string, or a list of strings, that names a scene; the content check reports unknown ones.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneNameAttribute : Attribute;
