namespace Engine;

/// <summary>The GPU data of one corner of a triangle.</summary>
internal readonly record struct SurfaceVertex(Vector3 Position, uint Color, uint Emission = 0, float Glow = 0);
