namespace Engine;

/// <summary>
/// A plain class with a custom text format. It parses the text into its authored fields, which are then copied as
/// usual.
/// </summary>
internal interface ICustomContent
{
    void Read(TextNode node, ContentReader reader);
}
