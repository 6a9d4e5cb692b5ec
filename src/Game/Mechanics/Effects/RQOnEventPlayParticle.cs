namespace Game;

/// <summary>Plays particles one meter above the main that a keyed event carries.</summary>
public sealed class RQOnEventPlayParticle : MonoStateComponent
{
    [Serialized]
    private OrdynEventField<IMainBehaviour> _event = new();

    [Serialized]
    private ParticleSystem _particleSystem;

    private readonly Action<OrdynSenderArgs, IMainBehaviour> _play;

    public RQOnEventPlayParticle() => _play = (_, main) => PlayAbove(main);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _event.Register(Main, _play);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _event.Unregister(Main, _play);
    }

    private void PlayAbove(IMainBehaviour main)
    {
        _particleSystem.Transform.Position = main.MovementTransform.Position + Vector3.UnitY;
        _particleSystem.Play();
    }
}
