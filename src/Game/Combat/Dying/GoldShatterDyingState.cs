/*
 * Entry looks up the audio source and starts a routine that shows the burst, plays the sound,
 * hides the model and then finishes the state.
 */
using System.Collections;

namespace Game;

/// <summary>Replaces the model with a burst of gold.</summary>
public sealed class GoldShatterDyingState : MonoStateComponent
{
    /// <summary>Names the part of the body where the burst is shown.</summary>
    [Serialized]
    private TransformCVK _spinePivot;

    [Serialized]
    private SceneObject GoldExplosion;

    [Serialized]
    private AudioClip? GoldExplosionSound;

    [Serialized]
    private VarField<AudioSourceCVK, AudioSource> _audioSource = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _audioSource.Get(VariableBlackboard);
        StartRoutine(Burst());
    }

    private IEnumerator Burst()
    {
        // Without a spine transform the burst is skipped, but the rest still runs, so dying can't
        // get stuck here.
        if (_spinePivot.Get(VariableBlackboard!)?.Value is { } spine)
            GOPool?.Retrieve(GoldExplosion, spine.Position, Quaternion.Identity);
        _audioSource.Value?.PlayOneShot(GoldExplosionSound);
        Main.GetDataSet<CharacterDataSet>().Clipster.SceneObject.SetActive(false);
        // Puts the finish one routine step later, after the entry has returned.
        yield return null;
        FinishIfNot();
    }
}
