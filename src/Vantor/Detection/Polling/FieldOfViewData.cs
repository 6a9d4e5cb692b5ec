namespace Vantor;

/// <summary>A detected main's position relative to the viewer.</summary>
public record struct FieldOfViewData(
    IMainBehaviour Detected,
    Vector3 DirectionToDetected,
    float AngleBetweenLookDirToDetectedDir,
    float DotLookDirToDetectedDir,
    float DistanceToTarget,
    Transform DetectedMoveTransform
);

public sealed class FieldOfViewDataDictionary : Dictionary<IMainBehaviour, FieldOfViewData>;
