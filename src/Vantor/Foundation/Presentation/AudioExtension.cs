/*
 * Guards audio calls with Alive checks, so that a call does nothing when its source, or a clip it
 * needs, is missing. One-shot playback passes the clip per call, while assigned playback stores it
 * on the source.
 */
namespace Vantor;

/// <summary>Audio playback that tolerates a missing source or clip.</summary>
public static class AudioExtension
{
    public static void SafePlayOneShot(this AudioSource? source, AudioClip? clip, float volumeScale = 1)
    {
        if (Alive(source) && Alive(clip))
            source.PlayOneShot(clip, volumeScale);
    }

    /// <summary>Omitted arguments leave the source's settings unchanged.</summary>
    public static void SafeAssignedPlay(
        this AudioSource? source,
        AudioClip? clip,
        float? volume = null,
        bool? looped = null
    )
    {
        // Checked before any assignment, so a missing clip leaves the source's settings untouched.
        if (!Alive(source) || !Alive(clip))
            return;
        source.Volume = volume ?? source.Volume;
        source.Loops = looped ?? source.Loops;
        source.Clip = clip;
        source.Play();
    }

    public static void SafeAssignedStop(this AudioSource? source)
    {
        if (Alive(source))
            source.Stop();
    }
}
