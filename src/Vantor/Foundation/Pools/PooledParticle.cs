namespace Vantor;

/// <summary>Returns an effect to its pool when its particles have stopped.</summary>
public sealed class PooledParticle : Component
{
    [Serialized]
    private GOPoolMember _poolMember;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (TryGetComponent<ParticleSystem>(out var particles))
            particles.Stopped += _ => _poolMember.ReturnPool();
    }
}
