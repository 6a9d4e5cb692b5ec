namespace Vantor;

public sealed class OrdynMomentActionPlayAudioState : BaseOrdynMomentActionState
{
    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _clip;

    [Serialized]
    private float _volumeScale = 1;

    protected override void OnMomentAction() => _audioSource.PlayOneShot(_clip, _volumeScale);
}
