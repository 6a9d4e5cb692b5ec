/*
 * Holds the serialized effect and sounds of a takeover and exposes them read-only. The manifest
 * installs its instance on the main, after the base manifest has installed its own, so that states
 * can fetch it there.
 */
namespace Game;

/// <summary>Effect and sounds of a takeover.</summary>
public sealed class InhaleAbilityDataSet : MBDataSet
{
    /// <summary>Shown at the target when the flight starts.</summary>
    [Serialized]
    private SceneObject? _inhaleFX;

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _inhaleSound;

    /// <summary>
    /// May be unset, unlike the inhale sound, so a reader must allow for null.
    /// </summary>
    [Serialized]
    private AudioClip? _explosionSound;

    public SceneObject? InhaleFX => _inhaleFX;

    public AudioSource AudioSource => _audioSource;

    public AudioClip InhaleSound => _inhaleSound;

    public AudioClip? ExplosionSound => _explosionSound;
}

public sealed class InhaleAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private InhaleAbilityDataSet _inhaleData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _inhaleData);
    }
}
