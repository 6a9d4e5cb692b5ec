namespace Vantor;

/// <summary>A note for designers on a scene object.</summary>
public sealed class Comment : Component
{
    [Serialized]
    public string text = "";

    /// <summary>The style in which editor tools display the note.</summary>
    [Serialized]
    public int msg_type;
}
