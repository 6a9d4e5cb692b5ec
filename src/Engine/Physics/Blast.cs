namespace Engine;

/// <summary>Throws away the bodies around it.</summary>
public sealed class Blast : Component
{
    private const int MaxHits = 64;

    /// <summary>Metres a second that a body in the middle gains.</summary>
    [Serialized]
    private float _speed = 8;

    [Serialized]
    private float _radius = 4;

    /// <summary>How far below its place the blast seems to come from, which throws things up.</summary>
    [Serialized]
    private float _lift = 1;

    private readonly Collider[] _near = new Collider[MaxHits];
    private readonly HashSet<Rigidbody> _thrown = [];

    public void Explode()
    {
        var middle = Transform.Position;
        var count = Physics.OverlapSphere(middle, _radius, _near);
        foreach (var collider in _near.AsSpan(0, count))
            if (collider.AttachedRigidbody is { IsKinematic: false } body && _thrown.Add(body))
                body.AddExplosionForce(_speed, middle, _radius, _lift, ForceMode.VelocityChange);
        _thrown.Clear();
        Array.Clear(_near);
    }
}
