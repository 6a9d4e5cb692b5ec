/*
 * Restarts nothing else: each OnAnyEnter simply calls Play on the particle system.
 */
namespace Game;

public sealed class PlayParticleOnEnter : MonoStateComponent
{
    [Serialized]
    private ParticleSystem _particle;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _particle.Play();
    }
}
