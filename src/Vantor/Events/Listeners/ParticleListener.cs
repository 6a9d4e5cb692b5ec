/*
 * Relays the particle system's Stopped event to its own subscribers, passing this component
 * instead of the particle system. The relay is attached on creation and detached on destruction.
 */
namespace Vantor;

/// <summary>Raises an event when its object's particle system stops.</summary>
public sealed class ParticleListener : Component
{
    /// <summary>Defaults to the particle system on this object.</summary>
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
        // An assigned system wins; the lookup runs only without a live one, and finding none
        // leaves the component idle.
        if (!Alive(_particle))
            _particle = GetComponent<ParticleSystem>();
        if (Alive(_particle))
            _particle.Stopped += Raise;
    }

    protected override void WhenDestroyed()
    {
        // A plain null check, so the handler is also removed from a system that Alive rejects.
        if (_particle is not null)
            _particle.Stopped -= Raise;
        base.WhenDestroyed();
    }

    private void Raise(ParticleSystem particle) => _stopped.Raise(this);
}
