namespace Engine;

/// <summary>A collider's solid in its object's frame, world scale included: a box with half its size and a rounding around it.</summary>
/// <remarks>No rounding makes a box, no size a sphere, one half axis a capsule.</remarks>
internal readonly record struct ColliderForm(Vector3 Center, Quaternion Turn, Vector3 Half, float Radius);
