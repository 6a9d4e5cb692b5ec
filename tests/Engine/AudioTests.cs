/*
 * Checks how loudly and for how long an AudioSource is heard, and what cuts it off. xUnit builds a
 * new instance for each test case, so the constructor gives each one its own source with the same
 * half-second clip. The tests start sounds, let engine time pass with Run, then read the source's
 * state or the volumes in Sounds.Voices.
 */
namespace Tests;

public sealed class AudioTests : EngineTest
{
    private readonly AudioSource _source;
    private readonly AudioClip _clip = new("beep", 0.5f);

    public AudioTests()
    {
        _source = new SceneObject("Radio").AddComponent<AudioSource>();
        _source.Clip = _clip;
    }

    [Theory]
    [InlineData(1f, false, 0.4f, true)]
    [InlineData(1f, false, 0.6f, false)]
    [InlineData(2f, false, 0.3f, false)]
    [InlineData(1f, true, 5f, true)]
    public void Playback_duration_depends_on_clip_length_pitch_and_looping(
        float pitch,
        bool loops,
        float seconds,
        bool plays
    )
    {
        (_source.Pitch, _source.Loops) = (pitch, loops);
        // A scale of 0 shows that playback follows unscaled time, as the rows expecting false
        // still need the clip to end. At pitch 2 the 0.5 s clip lasts 0.25 s, so it is over after
        // 0.3 s.
        Time.Scale = 0;
        _source.Play();
        Run(seconds);
        Assert.Equal(plays, _source.IsPlaying);
    }

    [Fact]
    public void Pause_holds_a_loop_at_its_position_but_neither_music_nor_one_shots()
    {
        var music = new SceneObject("Jukebox").AddComponent<AudioSource>();
        music.Group = Resources.Load<AudioMixerGroup>("Sounds/Mixer/Music");
        foreach (var source in (AudioSource[])[_source, music])
        {
            (source.Clip, source.Loops) = (new AudioClip("hum", 60), true);
            source.Play();
        }
        Run(1);
        var pause = new SceneObject("Menu").AddComponent<TimeHold>();
        _source.PlayOneShot(_clip);
        Run(5);
        // The 0.5 s one-shot has ended by now, which leaves the held loop at volume 0 and the
        // music at 1. The loop stays at 1 s and still counts as playing, while the music reaches 1
        // + 5 = 6 s.
        Assert.Equal([0, 1f], Sounds.Voices.Select(voice => voice.Volume));
        Assert.True(_source.IsPlaying);
        Assert.Equal(1, _source.Time, 0.1f);
        Assert.Equal(6, music.Time, 0.1f);

        pause.Enabled = false;
        Run(1);
        Assert.Equal([1f, 1f], Sounds.Voices.Select(voice => voice.Volume));
        Assert.Equal(2, _source.Time, 0.1f);
    }

    [Fact]
    public void One_shots_overlap_and_stop_when_their_source_is_deactivated()
    {
        _source.PlayOneShot(_clip);
        Run(0.2f);
        _source.PlayOneShot(_clip, 0.5f);
        // Stop ends only what Play started, so both one-shots must survive this pair of calls.
        _source.Play();
        _source.Stop();
        Run(0.1f);
        Assert.Equal([1f, 0.5f], Sounds.Voices.Select(voice => voice.Volume));
        Run(0.3f);
        // At 0.6 s the first one-shot is over, but the second began at 0.2 s and would last until
        // 0.7 s, so deactivation has a sound to cut off.
        Assert.Single(Sounds.Voices);
        _source.SceneObject.SetActive(false);
        Run(0.02f);
        Assert.Empty(Sounds.Voices);
    }

    [Fact]
    public void Source_stays_silent_once_it_is_being_destroyed()
    {
        _source.Loops = true;
        var scripted = _source.SceneObject.AddComponent<Scripted>();
        // This makes Play run during the destruction itself; the calls after DestroyNow cover the
        // time after it.
        scripted.OnDestroyed = _source.Play;
        DestroyNow(_source.SceneObject);
        _source.Play();
        _source.PlayOneShot(_clip);
        Assert.Empty(Sounds.Voices);
    }

    [Fact]
    public void Only_the_loudest_of_several_copies_that_start_together_is_heard()
    {
        foreach (var volume in (ReadOnlySpan<float>)[0.5f, 0.8f, 0.8f])
            _source.PlayOneShot(_clip, volume);
        _source.PlayOneShot(new AudioClip("boop", 0.5f), 0.3f);
        Run(0.06f);
        // Of the two copies at 0.8 the earlier one wins, and the losers keep their voices at
        // volume 0. The other clip does not compete.
        Assert.Equal([0, 0.8f, 0, 0.3f], Volumes());
        // Starting 0.06 s after the others, this copy no longer counts as simultaneous and is
        // heard although it is quieter.
        _source.PlayOneShot(_clip, 0.4f);
        Run(0.02f);
        Assert.Equal([0, 0.8f, 0, 0.3f, 0.4f], Volumes());

        // Neither a restarted clip nor a loop counts as a copy.
        Run(1);
        _source.Play();
        _source.Play();
        Run(0.02f);
        Assert.Equal([1f], Volumes());
        _source.Loops = true;
        _source.PlayOneShot(_clip, 0.5f);
        Run(0.02f);
        Assert.Equal([1, 0.5f], Volumes());

        static IEnumerable<float> Volumes() => Sounds.Voices.Select(voice => voice.Volume);
    }

    [Fact]
    public void Reused_voice_is_reset_and_cannot_be_controlled_by_its_former_source()
    {
        var other = new SceneObject("Bell").AddComponent<AudioSource>();
        other.Clip = _clip;
        _source.Play();
        var voice = Assert.Single(Sounds.Voices);
        Run(0.6f);

        other.Play();
        Assert.Same(voice, Assert.Single(Sounds.Voices));
        Assert.False(_source.IsPlaying);
        _source.Stop();
        // After 0.4 s a clip played from its start is still going; a voice that kept its old
        // position would have ended.
        Run(0.4f);
        Assert.True(other.IsPlaying);
    }

    [Fact]
    public void Mixer_group_and_distance_attenuate_a_sound()
    {
        var camera = new SceneObject("Ear") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.Transform.Position = new Vector3(-4, 0, 0);
        _source.Group = new AudioMixerGroup { Volume = 0.5f };
        _source.SpatialBlend = 1;
        // The group's 0.5 times 1/4 for a distance of 4 gives 0.125. With no spatial blend only
        // the group's 0.5 is left.
        Assert.Equal(0.125f, _source.EffectiveVolume, 3);
        Assert.Equal(1, _source.Pan, 3);
        _source.SpatialBlend = 0;
        Assert.Equal(0.5f, _source.EffectiveVolume, 3);
    }

    [Fact]
    public void Clip_length_is_available_without_an_audio_device() =>
        Assert.Equal(0.6f, Resources.Load<AudioClip>("Sounds/Mind/Inhale")!.Length, 2);
}
