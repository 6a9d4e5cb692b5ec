namespace Drevno.UI;

/// <summary>A display for the value of a <see cref="Progressor"/>.</summary>
public abstract class ProgressorTarget : Component
{
    public abstract void SetValue(float value);
}

public sealed class AnimatorProgressorTarget : ProgressorTarget
{
    /// <summary>Defaults to the animator on the same object.</summary>
    [Serialized]
    private Animator? animator;

    [Serialized]
    private string animatorParameter = "Progress";

    public override void SetValue(float value)
    {
        if (SceneObject.ActiveInHierarchy)
            (animator ??= GetComponent<Animator>())?.SetFloat(animatorParameter, value);
    }
}

public sealed class ImageProgressorTarget : ProgressorTarget
{
    /// <summary>Defaults to the image on the same object.</summary>
    [Serialized]
    private Image? image;

    public override void SetValue(float value) => (image ??= GetComponent<Image>())?.FillAmount = value;
}

/// <summary>Shows the multiplied value as a whole number.</summary>
public sealed class LettrixProgressorTarget : ProgressorTarget
{
    [Serialized]
    private string prefix = "";

    [Serialized]
    private string suffix = "";

    [Serialized]
    private Text label;

    /// <summary>Scales the value before it is rounded for display.</summary>
    [Serialized]
    private float multiplier = 1;

    private int? _shown;

    public override void SetValue(float value)
    {
        var number = (int)MathF.Round(multiplier * value);
        if (number != _shown)
            label.Value = $"{prefix}{number}{suffix}";
        _shown = number;
    }
}
