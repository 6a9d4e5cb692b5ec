namespace Drevno;

/// <summary>Grows and shrinks its object at a speed that follows a curve.</summary>
public sealed class ScalingScriptAnimation : Component, IFrameTick
{
    /// <summary>Scales the change on each axis.</summary>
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
        // The curve does not advance while the game is paused, so the scale would grow without bound.
        if (Time.Delta > 0)
            Transform.LocalScale += ScaleDir * (_sweep.Advance(AnimationCurve, Time.Delta, ScaleTime) * ScaleSpeed);
    }
}
