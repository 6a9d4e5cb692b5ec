namespace Game;

/// <summary>Plays particles one meter above the main that a keyed event carries.</summary>
public sealed class RQOnEventPlayParticle : MonoStateComponent
{
    [Serialized]
    private OrdynEventField<IMainBehaviour> _event = new();

    [Serialized]
    private ParticleSystem _particleSystem;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(_event, (s, _, main) => s.PlayAbove(main));
    }

    private void PlayAbove(IMainBehaviour main)
    {
        _particleSystem.Transform.Position = main.MovementTransform.Position + Vector3.UnitY;
        _particleSystem.Play();
    }
}
