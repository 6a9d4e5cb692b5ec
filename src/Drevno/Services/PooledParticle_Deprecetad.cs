namespace Drevno;

/// <summary>A particle effect that plays when it leaves the pool and returns when it has stopped.</summary>
public sealed class PooledParticle_Deprecetad : Component, IPoolableObject
{
    [Serialized]
    private string poolName = "Particle_";

    private ParticleSystem? particleSystem;

    public float ActivateTime { get; set; }

    public float CloneCooldown => 0;

    public bool IsActive { get; set; }

    string IPoolableObject.Name => poolName;

    public void Activate()
    {
        if (particleSystem is null && TryGetComponent(out particleSystem))
            particleSystem.Stopped += _ => PoolManager.Instance?.BackToPool(this);
        particleSystem?.Play();
    }

    public void Deactivate() => SceneObject.SetActive(false);
}
