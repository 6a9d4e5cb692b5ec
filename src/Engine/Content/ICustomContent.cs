namespace Engine;

/// <summary>A plain class with a text form of its own. It reads that into its authored fields, which copies then carry as usual.</summary>
internal interface ICustomContent
{
    void Read(TextNode node, ContentReader reader);
}
