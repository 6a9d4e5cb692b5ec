namespace Engine;

/// <summary>Curves that move parts of a tree over time.</summary>
public sealed class AnimationClip : DataAsset;
