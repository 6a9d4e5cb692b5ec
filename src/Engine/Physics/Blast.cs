namespace Engine;

/// <summary>Applies an explosion force to nearby rigidbodies.</summary>
public sealed class Blast : Component
{
    /// <summary>The speed, in meters per second, that a body at the center gains.</summary>
    [Serialized]
    private float _speed = 8;

    [Serialized]
    private float _radius = 4;

    /// <summary>Moves the apparent origin down by this distance, which throws bodies upward.</summary>
    [Serialized]
    private float _lift = 1;

    private Collider[] _overlaps = new Collider[64];
    private readonly HashSet<Rigidbody> _affected = [];

    public void Explode()
    {
        var center = Transform.Position;
        var count = Physics.OverlapSphere(center, _radius, ref _overlaps);
        foreach (var collider in _overlaps.AsSpan(0, count))
            if (collider.AttachedRigidbody is { IsKinematic: false } body && _affected.Add(body))
                body.AddExplosionForce(_speed, center, _radius, _lift, ForceMode.VelocityChange);
        _affected.Clear();
        Array.Clear(_overlaps);
    }
}
