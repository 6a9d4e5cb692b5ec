/*
 * Turns an object about a local axis on each update and never ends by itself. The target is
 * resolved once in OnInit, while speed and axis are read again each time.
 */
namespace Drevno.Taskflow;

[GraphInfo(category: "General", Description = "Just rotates every frame")]
public sealed class Rotate : ActionTask
{
    /// <summary>Read once; defaults to the graph's own object.</summary>
    [Serialized]
    public GraphParameter<SceneObject> GOToRotate = new();

    /// <summary>Degrees per second.</summary>
    [Serialized]
    public GraphParameter<float> RotateSpeed = new();

    /// <summary>In the object's local space.</summary>
    [Serialized]
    public Vector3 RotateAxis = Vector3.UnitY;

    private Transform transformToRotate;

    protected override string? OnInit()
    {
        var target = GOToRotate.Value;
        transformToRotate = Alive(target) ? target.Transform : Owner.Transform;
        return null;
    }

    protected override void OnUpdate()
    {
        // Normalizing a zero axis would give NaN and spoil the rotation. At 90 degrees per second,
        // a Delta of 0.02 turns 1.8 degrees.
        if (RotateAxis != Vector3.Zero && Alive(transformToRotate))
            transformToRotate.LocalRotation *= Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(RotateAxis),
                float.DegreesToRadians(RotateSpeed.Value * Time.Delta)
            );
    }
}
