namespace Vantor;

/// <summary>Rejects a detection when the first collider on the ray toward it is tagged as a blocker.</summary>
public sealed class RayBlockFilterCDF : ContinuousDetectionFilter
{
    [Serialized]
    private LayerMask _layer;

    [Serialized]
    private float _maxDistance = 10;

    /// <summary>With 0 the ray never hits. Only the nearest hit counts, so all other sizes act alike.</summary>
    [Serialized]
    private int _bufferSize;

    /// <summary>An engine tag.</summary>
    [Serialized, TagName]
    private string _blockerTag = "";

    /// <summary>The result when the ray hits nothing.</summary>
    [Serialized]
    private bool _hitCountZeroMeansNoBlock;

    public override bool Filter(DetectionComponent component, DetectionArgs args)
    {
        var origin = component.Transform.Position;
        var direction = args.OtherSceneObject.Transform.Position - origin;
        return _bufferSize > 0 && Physics.Raycast(origin, direction, out var hit, _maxDistance, _layer)
            ? hit.Collider!.SceneObject.Tag != _blockerTag
            : _hitCountZeroMeansNoBlock;
    }
}
