/*
 * Feeds a sound file with a ruined middle to the audio code, which must open it and then refuse to
 * play it without crashing, looped or not.
 */
using System.IO;
using Engine.Desktop;

namespace Tests;

public sealed class SoundFileTests : EngineTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Damaged_file_is_refused_instead_of_crashing(bool loops)
    {
        var clip = Resources.Load<AudioClip>("Sounds/Rewards/LevelStart")!;
        var bytes = File.ReadAllBytes(clip.File);
        // The sizes and the last page stay intact, which is all that loading content checks.
        bytes.AsSpan(100, bytes.Length / 2).Fill(0x55);
        // The damaged copy gets its own file, so the game's sound stays intact.
        var damaged = Path.Combine(Application.DataPath, "damaged.ogg");
        File.WriteAllBytes(damaged, bytes);
        clip = AudioClip.Open(damaged);
        Assert.True(clip.Length > 0);

        var source = new SceneObject("Radio").AddComponent<AudioSource>();
        (source.Clip, source.Loops) = (clip, loops);
        source.Play();
        // Play above must have left exactly one voice; starting the file on it yields null.
        Assert.Null(new SoundFile(damaged).Play(Assert.Single(Sounds.Voices)));
    }
}
