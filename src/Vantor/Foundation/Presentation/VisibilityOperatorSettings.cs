/*
 * Holds the durations, curves and end values of a fade as plain data, with no logic of its own.
 */
namespace Vantor;

/// <summary>Settings for fading in and out.</summary>
public sealed class VisibilityOperatorSettings : DataAsset
{
    /// <summary>In seconds.</summary>
    [Serialized]
    public float showDuration = 0.5f;

    /// <summary>In seconds.</summary>
    [Serialized]
    public float hideDuration = 0.5f;

    [Serialized]
    public AnimationCurve showCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    /// <summary>
    /// Rises from 0 to 1 by default, the same as showCurve, rather than falling.
    /// </summary>
    [Serialized]
    public AnimationCurve hideCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    [Serialized]
    public float hiddenValue;

    [Serialized]
    public float visibleValue = 1;
}
