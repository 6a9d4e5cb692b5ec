namespace Vantor;

/// <summary>Plays particles when a window opens. Closing it does not stop them; leaving the state does.</summary>
public sealed class OrdynMomentWindowParticleEffectState : BaseOrdynMomentWindowEffectState
{
    [Serialized]
    private ParticleSystem _particleSystem;

    protected override void OnBeginStartFX() => _particleSystem.Play();

    protected override bool DecideEffectDisappeared() => !_particleSystem.IsPlaying;

    protected override void OnFinalizeCurrentFX() => _particleSystem.Stop();
}
