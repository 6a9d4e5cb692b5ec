namespace Drevno;

/// <summary>Swings or spins its object at a speed that follows a curve.</summary>
public sealed class RotatingScriptAnimation : Component, IFrameTick, IStepTick
{
    [Serialized]
    public AnimationCurve AnimationCurve = AnimationCurve.Linear(0, 1, 1, 1);

    /// <summary>Seconds for one pass of the curve.</summary>
    [Serialized]
    public float RotateTime = 1;

    /// <summary>Degrees per second. On a body, the angular velocity in radians is this times the step length.</summary>
    [Serialized]
    public float RotateSpeed = 1;

    /// <summary>Keep the speed of the curve's end instead of swinging back.</summary>
    [Serialized]
    public bool OneDirection;

    /// <summary>Drive a body on this object; bodies below it are destroyed.</summary>
    [Serialized]
    public bool RotateInPhysicsStep;

    /// <summary>Detach the object from its parent at the start.</summary>
    [Serialized]
    public bool Unparent;

    /// <summary>Scales the speed on each axis.</summary>
    [Serialized]
    public Vector3 RotateDirection = Vector3.UnitY;

    private CurveSweep _sweep;
    private Rigidbody? rigidbody;

    public void FrameTick()
    {
        if (rigidbody is null)
            Transform.Rotate(Advance());
    }

    public void StepTick() => rigidbody?.AngularVelocity = Advance();

    protected override void WhenStarted()
    {
        if (Unparent)
            Transform.SetParent(null);
        if (!RotateInPhysicsStep)
            return;
        if (!TryGetComponent(out rigidbody))
        {
            rigidbody = SceneObject.AddComponent<Rigidbody>();
            rigidbody.UseGravity = false;
        }
        foreach (var other in GetComponentsInChildren<Rigidbody>())
            if (other != rigidbody)
                Destroy(other);
    }

    private Vector3 Advance() =>
        RotateDirection
        * (_sweep.Advance(AnimationCurve, Time.Delta, RotateTime, !OneDirection) * RotateSpeed * Time.Delta);
}
