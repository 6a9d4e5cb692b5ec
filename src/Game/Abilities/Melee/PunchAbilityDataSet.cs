namespace Game;

/// <summary>Animations and sounds of the two hits of the punch and the dance.</summary>
public sealed class PunchAbilityDataSet : MBDataSet
{
    /// <summary>The dance's knock-back in meters per second.</summary>
    [Serialized]
    private float _punchForce = 4;

    [Serialized]
    private ClipsterPlayData _abilityAnimPlay;

    /// <summary>The punch's second hit; the dance does not play it.</summary>
    [Serialized]
    private ClipsterPlayData _abilityAnimPlay2;

    [Serialized]
    private AudioSource _audioSource;

    /// <summary>The first hit's sound.</summary>
    [Serialized]
    private AudioClip _launchClip;

    /// <summary>The second hit's sound.</summary>
    [Serialized]
    private AudioClip _launchClip2;

    public float PunchForce => _punchForce;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public ClipsterPlayData AbilityAnimPlay2 => _abilityAnimPlay2;

    public AudioSource AudioSource => _audioSource;

    public AudioClip LaunchClip => _launchClip;

    public AudioClip LaunchClip2 => _launchClip2;
}
