namespace Drevno;

/// <summary>Lets an object without special needs be pooled and cloned.</summary>
public sealed class PoolableObject : Component, IPoolableObject
{
    [Serialized]
    private string poolName = "";

    /// <summary>Should outlast the way through a clone gate, or clones are cloned again.</summary>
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
