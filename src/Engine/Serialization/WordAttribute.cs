namespace Engine;

/// <summary>
/// A word that content uses in place of the field's name, so that all kinds of variable fields are written alike:
/// "key", "blackboard", "options", "default". A word may fill several fields; one option that is a field of its own is marked
/// "options:Global".
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WordAttribute(string word) : Attribute
{
    public string Word => word;
}
