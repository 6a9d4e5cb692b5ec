namespace Engine;

/// <summary>A value over time, by keys with tangents.</summary>
public sealed class AnimationCurve;
