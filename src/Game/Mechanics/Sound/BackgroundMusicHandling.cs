namespace Game;

/// <summary>Fades a level's music in when the game mode starts, and out when it ends.</summary>
public sealed class BackgroundMusicHandling : DirezizGameModeBehaviour
{
    /// <summary>Levels with this tag play the boss music.</summary>
    [Serialized]
    private GenericKey? _groupBossLevelKey;

    [Serialized]
    private AudioClip? _normalLevelMusic;

    [Serialized]
    private AudioClip? _bossLevelMusic;

    [Serialized]
    private AudioSource _audioSource;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _fadeDuration;

    private Tween? _fade;

    private bool IsBossLevel => RQMainGroups.LevelFlowData?.HasTag(_groupBossLevelKey) == true;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _audioSource.Clip = IsBossLevel ? _bossLevelMusic : _normalLevelMusic;
        _audioSource.Play();
        FadeTo(1);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        FadeTo(0);
    }

    private void FadeTo(float volume)
    {
        _fade?.Stop();
        _fade = Tweens.Volume(_audioSource, volume, _fadeDuration);
    }
}
