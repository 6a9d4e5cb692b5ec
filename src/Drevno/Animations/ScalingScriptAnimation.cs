namespace Drevno;

/// <summary>Grows and shrinks its object at a speed that follows a curve.</summary>
public sealed class ScalingScriptAnimation : Component, IFrameTick
{
    [Serialized]
    public Vector3 ScaleDir;

    [Serialized]
    public AnimationCurve AnimationCurve = AnimationCurve.Linear(0, 1, 1, 1);

    /// <summary>Seconds for one pass of the curve.</summary>
    [Serialized]
    public float ScaleTime = 1;

    /// <summary>The change per frame, so the pulse is larger at a higher frame rate.</summary>
    [Serialized]
    public float ScaleSpeed = 1;

    private CurveSweep _sweep;

    public void FrameTick()
    {
        // The curve stands still while the game is paused, and the object would grow without end.
        if (Time.Delta > 0)
            Transform.LocalScale += ScaleDir * (_sweep.Advance(AnimationCurve, Time.Delta, ScaleTime) * ScaleSpeed);
    }
}
