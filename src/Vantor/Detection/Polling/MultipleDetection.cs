namespace Vantor;

/// <summary>The confirmed colliders of one owner, each with the arguments it entered with.</summary>
public sealed class MultipleDetection
{
    public Dictionary<Collider, DetectionArgs> DetectionArgMap { get; } = [];
}
