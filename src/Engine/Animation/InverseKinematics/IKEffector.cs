/*
 * Blends a bone's position and rotation toward a living target, and returns them unchanged without
 * one.
 */
namespace Engine;

/// <summary>Pulls one bone toward a target's position and rotation.</summary>
public sealed class IKEffector
{
    [Serialized]
    public Transform? Target;

    /// <summary>
    /// Multiplied by the solver's weight: 0.5 here and 0.5 there move the bone a quarter of the
    /// way.
    /// </summary>
    [Serialized]
    public float PositionWeight;

    [Serialized]
    public float RotationWeight;

    internal Vector3 Blend(Vector3 position, float weight) =>
        EngineObject.Alive(Target) ? Vector3.Lerp(position, Target.Position, PositionWeight * weight) : position;

    internal Quaternion Blend(Quaternion rotation, float weight) =>
        EngineObject.Alive(Target) ? Quaternion.Slerp(rotation, Target.Rotation, RotationWeight * weight) : rotation;
}
