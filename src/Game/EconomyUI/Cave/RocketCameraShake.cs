using System.Collections;

namespace Game;

/// <summary>Shakes a camera's position, and tilts it up after the rocket.</summary>
public sealed class RocketCameraShake : Component, IFrameTick
{
    private const float UpwardPitch = -21;
    private const float TurnRate = 4;

    /// <summary>Start a shake on the next frame.</summary>
    [Serialized]
    private bool start;

    /// <summary>Shake radius in meters, by elapsed fraction of the duration.</summary>
    [Serialized]
    private AnimationCurve curve = new();

    /// <summary>In seconds.</summary>
    [Serialized]
    private float duration = 1;

    [Serialized]
    private Transform _camera;

    public void StartShake() => start = true;

    public void RotateCamera() => StartRoutine(Rotate());

    public void FrameTick()
    {
        if (!start)
            return;
        start = false;
        StartRoutine(Shake());
    }

    private IEnumerator Shake()
    {
        var rest = _camera.Position;
        for (var elapsed = 0f; elapsed < duration; )
        {
            elapsed += Time.Delta;
            _camera.Position = rest + Rng.InsideSphere() * curve.Evaluate(elapsed / duration);
            yield return null;
        }
        _camera.Position = rest;
    }

    private IEnumerator Rotate()
    {
        var target = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(UpwardPitch));
        while (!MathUtil.Near(_camera.Rotation, target))
        {
            _camera.Rotation = Quaternion.Slerp(_camera.Rotation, target, Time.Delta * TurnRate);
            yield return null;
        }
    }
}
