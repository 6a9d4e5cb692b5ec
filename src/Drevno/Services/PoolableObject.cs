namespace Drevno;

/// <summary>Makes a plain object poolable and clonable.</summary>
public sealed class PoolableObject : Component, IPoolableObject
{
    [Serialized]
    private string poolName = "";

    /// <summary>Seconds after leaving the pool in which it is not cloned; should cover the trip through a gate.</summary>
    [Serialized]
    private float cloneCooldown = 1;

    /// <summary>An object that was placed in the scene can be cloned from the start.</summary>
    public float ActivateTime { get; set; } = float.NegativeInfinity;

    public float CloneCooldown => cloneCooldown;

    public bool IsActive { get; set; }

    string IPoolableObject.Name => poolName;

    public void Activate() { }

    public void Deactivate() => SceneObject.SetActive(false);
}
