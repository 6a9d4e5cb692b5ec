/*
 * Holds an icon, a title and a list of sections, each with a heading, text and link, as serialized
 * data without any logic.
 */
namespace Game;

/// <summary>Notes for authors; nothing reads them in play.</summary>
public sealed class Readme : DataAsset
{
    [Serialized]
    public Sprite? icon;

    [Serialized]
    public string title = "";

    [Serialized]
    public List<Section> sections = [];

    [Serialized]
    public bool loadedLayout;

    public record struct Section(
        [field: Serialized] string heading,
        [field: Serialized] string text,
        [field: Serialized] string linkText,
        [field: Serialized] string url
    );
}
