namespace Game;

/// <summary>The engine tag and layer of an object, which together decide the side that a body is on.</summary>
public readonly record struct TagAndLayer(string Tag, int Layer)
{
    public TagAndLayer(string tag, string layerName)
        : this(tag, Layers.Define(layerName)) { }

    public static TagAndLayer Of(SceneObject target) => new(target.Tag, target.Layer);

    public void ApplyTo(SceneObject target) => (target.Tag, target.Layer) = (Tag, Layer);
}
