/*
 * Stores a note's text and color in serialized fields; only the color has a setter.
 */
namespace Vantor;

/// <summary>A colored note for designers.</summary>
public struct DescriptionNote(string note, Color color)
{
    [Serialized]
    private string _note = note;

    [Serialized]
    private Color _color = color;

    /// <summary>
    /// Uses half-transparent white when no color is given.
    /// </summary>
    public DescriptionNote(string note)
        : this(note, Color.White.WithAlpha(0.5f)) { }

    public void SetNoteColor(Color color) => _color = color;

    public readonly Color GetNoteColor() => _color;
}
