namespace Vantor;

/// <summary>A pose; for a damaging box, the scale holds its half extents.</summary>
public readonly record struct TransformInfo(Vector3 Position, Quaternion Rotation, Vector3 Scale);
