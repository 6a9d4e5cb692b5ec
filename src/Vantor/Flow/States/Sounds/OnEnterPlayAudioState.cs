namespace Vantor;

/// <summary>Plays one clip from its start, in place of what the source played.</summary>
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
