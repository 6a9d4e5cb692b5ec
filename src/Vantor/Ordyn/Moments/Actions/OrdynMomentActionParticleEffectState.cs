namespace Vantor;

public sealed class OrdynMomentActionParticleEffectState : BaseOrdynMomentActionState
{
    [Serialized]
    private ParticleSystem _particleSystem;

    protected override void OnMomentAction() => _particleSystem.Play();
}
