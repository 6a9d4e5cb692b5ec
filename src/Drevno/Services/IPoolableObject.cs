namespace Drevno;

/// <summary>A component whose object the <see cref="PoolManager"/> can hold.</summary>
public interface IPoolableObject
{
    /// <summary>The game time at which it last left the pool.</summary>
    float ActivateTime { get; set; }

    /// <summary>Seconds after leaving the pool during which clone gates ignore it.</summary>
    float CloneCooldown { get; }

    /// <summary>The name of its pool.</summary>
    string Name { get; }

    bool IsActive { get; set; }

    SceneObject SceneObject { get; }

    /// <summary>Called after the pool has activated the object.</summary>
    void Activate();

    /// <summary>Called when it is returned to the pool; it must deactivate its own object.</summary>
    void Deactivate();
}
