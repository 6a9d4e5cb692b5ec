namespace Vantor;

/// <summary>Stops its actor when a particle system stops.</summary>
public sealed class OnParticleStopStopActorState : MonoStateComponent
{
    [Serialized]
    private ParticleListener _particleListener;

    private readonly Action<ParticleListener> _onParticleStopped;

    public OnParticleStopStopActorState() => _onParticleStopped = _ => Actor.Stop();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _particleListener.onParticleStopped += _onParticleStopped;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _particleListener.onParticleStopped -= _onParticleStopped;
    }
}
