namespace Engine;

/// <summary>Says what is wrong with a piece of text.</summary>
internal sealed class ContentException(TextNode node, string message) : Exception(message)
{
    public TextNode Node => node;
}
