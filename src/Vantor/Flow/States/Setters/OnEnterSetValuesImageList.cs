namespace Vantor;

/// <summary>Changes the switched-on settings of some images and leaves the others as they are.</summary>
public sealed class OnEnterSetValuesImageList : MonoStateComponent
{
    [Serialized]
    private List<Image> _images = [];

    [Serialized]
    private ChangeableArgument<Color> _color;

    [Serialized]
    private ChangeableArgument<Sprite?> _sprite;

    /// <summary>Goes over the alpha of the colour.</summary>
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
