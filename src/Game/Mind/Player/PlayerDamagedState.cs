namespace Game;

/// <summary>Makes the player feel every loss of the mind's health.</summary>
public sealed class PlayerDamagedState : MonoStateComponent
{
    /// <summary>Shown where the mind is.</summary>
    [Serialized]
    private SceneObject? _effect;

    /// <summary>One of them is heard.</summary>
    [Serialized]
    private List<AudioClip> _sounds = [];

    private readonly Action<IMainBehaviour, float, float> _feel;

    public PlayerDamagedState() => _feel = Feel;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        RQAttributes.GetHealth(Main).onCurrentChanged += _feel;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        RQAttributes.GetHealth(Main).onCurrentChanged -= _feel;
    }

    private void Feel(IMainBehaviour mind, float old, float now)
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
