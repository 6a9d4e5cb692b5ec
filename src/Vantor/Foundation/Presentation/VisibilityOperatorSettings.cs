namespace Vantor;

/// <summary>How something fades in and out.</summary>
public sealed class VisibilityOperatorSettings : DataAsset
{
    [Serialized]
    public float showDuration = 0.5f;

    [Serialized]
    public float hideDuration = 0.5f;

    [Serialized]
    public AnimationCurve showCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    [Serialized]
    public AnimationCurve hideCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    [Serialized]
    public float hiddenValue;

    [Serialized]
    public float visibleValue = 1;
}
