namespace Vantor;

/// <summary>Applies the enabled overrides to a list of images.</summary>
public sealed class OnEnterSetValuesImageList : MonoStateComponent
{
    [Serialized]
    private List<Image> _images = [];

    [Serialized]
    private ChangeableArgument<Color> _color;

    [Serialized]
    private ChangeableArgument<Sprite?> _sprite;

    /// <summary>Takes precedence over the alpha of <see cref="_color"/>.</summary>
    [Serialized]
    private ChangeableArgument<float> _alpha;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        foreach (var image in _images)
        {
            var color = _color.Get(image.Color);
            image.Color = color.With(a: _alpha.Get(color.A));
            image.Sprite = _sprite.Get(image.Sprite);
        }
    }
}
