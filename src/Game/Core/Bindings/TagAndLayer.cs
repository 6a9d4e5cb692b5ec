namespace Game;

/// <summary>An object's engine tag and layer, which together determine a body's team.</summary>
public readonly record struct TagAndLayer(string Tag, int Layer)
{
    public TagAndLayer(string tag, string layerName)
        : this(tag, Layers.Named(layerName)) { }

    public static TagAndLayer Of(SceneObject target) => new(target.Tag, target.Layer);

    public void ApplyTo(SceneObject target) => (target.Tag, target.Layer) = (Tag, Layer);
}
