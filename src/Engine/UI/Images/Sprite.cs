namespace Engine;

/// <summary>An image for the UI.</summary>
public class Sprite : DataAsset
{
    public Texture? Texture { get; private set; }

    public static Sprite Of(Texture texture) => new() { Texture = texture, Name = texture.Name };
}
