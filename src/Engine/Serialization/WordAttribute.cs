namespace Engine;

/// <summary>
/// An alias that content uses instead of the field's name, so that all kinds of variable fields are written alike:
/// "key", "blackboard", "options", "default". One alias may fill several fields.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WordAttribute(string word) : Attribute
{
    public string Word => word;
}
