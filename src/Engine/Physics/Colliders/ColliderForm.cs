namespace Engine;

/// <summary>
/// A collider's shape in its object's local axes, world scale included: a box of a half size, inflated by a radius.
/// </summary>
/// <remarks>A zero radius makes a box, a zero size a sphere, and a single nonzero axis a capsule.</remarks>
internal readonly record struct ColliderForm(Vector3 Center, Quaternion Rotation, Vector3 Half, float Radius);
