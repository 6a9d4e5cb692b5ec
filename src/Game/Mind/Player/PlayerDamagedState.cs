namespace Game;

/// <summary>Plays an effect and a sound, and raises the hurt channel, whenever the mind loses health.</summary>
public sealed class PlayerDamagedState : MonoStateComponent
{
    /// <summary>Spawned at the mind's position.</summary>
    [Serialized]
    private SceneObject? _effect;

    /// <summary>One is picked at random.</summary>
    [Serialized]
    private List<AudioClip> _sounds = [];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnValueChanged(RQAttributes.GetHealth(Main), (s, mind, old, now) => s.OnHealthChanged(mind, old, now));
    }

    private void OnHealthChanged(IMainBehaviour mind, float old, float now)
    {
        if (now >= old)
            return;
        if (Alive(_effect))
            GOPool?.Retrieve(_effect, mind.MovementTransform.Position, Quaternion.Identity);
        if (_sounds.Count > 0)
            mind.GetDataSet<RQPlayerDataSet>().AudioSource?.PlayOneShot(_sounds.GetRandom());
        if (mind.GetDataSet<PlayerEventSignalDataSet>().PlayerHurtEvent is { } hurt)
            hurt.Raise();
    }
}
