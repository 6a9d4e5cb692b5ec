/*
 * Hands the colliders found by a physics overlap query to the base detector at each poll, reusing
 * one array and one set.
 */
namespace Vantor;

/// <summary>Detects the colliders inside a sphere around its object.</summary>
public sealed class OverlapSphereDetection : DetectionComponent
{
    [Serialized]
    private LayerMask _layer;

    [Serialized]
    private float _radius = 1;

    /// <summary>The most colliders that one poll can find.</summary>
    [Serialized]
    private int _bufferSize = 500;

    private readonly HashSet<Collider> _currentDetectedSet = [];
    private Collider[] _overlapColliders = [];

    protected override void OnBegin()
    {
        // Sized only here, so a changed buffer size counts from the next begin.
        Array.Resize(ref _overlapColliders, _bufferSize);
        base.OnBegin();
    }

    protected override void OnRequirePotentialDetected()
    {
        var count = Physics.OverlapSphere(Transform.Position, _radius, _overlapColliders, _layer);
        // Refilled from scratch, because SetPotentialDetected removes the known colliders from it.
        _currentDetectedSet.Clear();
        foreach (var collider in _overlapColliders.AsSpan(0, count))
            _currentDetectedSet.Add(collider);
        SetPotentialDetected(_currentDetectedSet);
    }
}
