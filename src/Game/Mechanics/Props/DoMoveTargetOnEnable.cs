/*
 * Each enabling starts a tween to the target's position plus an offset, and its completion can
 * play a random clip.
 */
namespace Game;

/// <summary>Moves to another object whenever it is enabled, in unscaled time.</summary>
public sealed class DoMoveTargetOnEnable : Component
{
    private const float Volume = 0.5f;

    [Serialized]
    private Transform _target;

    /// <summary>Seconds.</summary>
    [Serialized]
    private int _duration;

    [Serialized]
    private Vector3 _offset;

    [Serialized]
    private Ease _ease;

    [Serialized]
    private bool _playSoundOnComplete;

    /// <summary>One is picked at random.</summary>
    [Serialized]
    private AudioClip[] _audio = [];

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // The destination is computed once, here, so a target that moves later is not followed.
        // The offset is added in world axes and doesn't turn with the target.
        Tweens
            .Move(Transform, _target.Position + _offset, _duration)
            .Ease(_ease)
            .Unscaled()
            .OnDone(() =>
            {
                // The flag is read on arrival, and without a SoundManager the move ends silently.
                if (_playSoundOnComplete)
                    SoundManager.i?.PlayAny(_audio, Volume);
            });
    }
}
