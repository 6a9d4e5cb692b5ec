namespace Engine;

/// <summary>An error in content text, with the node where it occurred.</summary>
internal sealed class ContentException(TextNode node, string message) : Exception(message)
{
    public TextNode Node => node;
}
