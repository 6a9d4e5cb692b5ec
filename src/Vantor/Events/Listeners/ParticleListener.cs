namespace Vantor;

/// <summary>Tells that the particle system of its object has stopped.</summary>
public sealed class ParticleListener : Component
{
    [Serialized]
    private ParticleSystem? _particle;

    private readonly CallbackList<Action<ParticleListener>> _stopped = new();

    public ParticleSystem? Particle => _particle;

    public event Action<ParticleListener> onParticleStopped
    {
        add => _stopped.Add(value);
        remove => _stopped.Remove(value);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!Alive(_particle))
            _particle = GetComponent<ParticleSystem>();
        if (Alive(_particle))
            _particle.Stopped += Raise;
    }

    protected override void WhenDestroyed()
    {
        if (_particle is not null)
            _particle.Stopped -= Raise;
        base.WhenDestroyed();
    }

    private void Raise(ParticleSystem particle) => _stopped.Raise(this);
}
