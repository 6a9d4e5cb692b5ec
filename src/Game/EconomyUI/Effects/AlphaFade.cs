namespace Game;

/// <summary>Fades an image out when it starts. Of a text it only records the color.</summary>
public sealed class AlphaFade : Component
{
    private const float Duration = 1;

    [Serialized]
    private SceneObject FadeObject;

    /// <summary>The object carries an image, which is faded.</summary>
    [Serialized]
    private bool isImage;

    /// <summary>The object carries a text, whose color is only recorded.</summary>
    [Serialized]
    private bool isText;

    public Color myColor { get; private set; }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (isImage)
            Tweens.Fade(FadeObject.GetComponent<Image>()!, 0, Duration);
        else if (isText)
            myColor = FadeObject.GetComponent<Text>()!.Color;
    }
}
