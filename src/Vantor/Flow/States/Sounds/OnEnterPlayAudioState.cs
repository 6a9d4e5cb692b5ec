namespace Vantor;

/// <summary>Plays a clip from the start, replacing the source's current clip.</summary>
public sealed class OnEnterPlayAudioState : MonoStateComponent
{
    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _clip;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _audioSource.Clip = _clip;
        _audioSource.Play();
        FinishIfNot();
    }
}
