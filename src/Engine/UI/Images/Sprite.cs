namespace Engine;

/// <summary>A picture for the interface.</summary>
public class Sprite : DataAsset
{
    public Texture? Texture { get; private set; }

    public static Sprite Of(Texture texture) => new() { Texture = texture, Name = texture.Name };
}
