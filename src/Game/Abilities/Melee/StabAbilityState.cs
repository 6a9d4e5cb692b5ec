using System.Collections;

namespace Game;

/// <summary>
/// Lunges at the target and strikes once, when the animation has reached the hit time and the target is in reach.
/// </summary>
public class StabAbilityState : TargetedRoutineAbilityState
{
    private const float Reach = 1.3f;
    private const float LungeSpeed = 8;

    /// <summary>The target's pivot at which the hit effect appears.</summary>
    [Serialized]
    private TransformCVK _bloodTarget;

    /// <summary>Raised when the player lands the hit.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    /// <summary>The normalized time that the animation must have passed.</summary>
    protected virtual float HitTime => 0.18f;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } victim)
            yield break;
        var data = Main.GetDataSet<StabAbilityDataSet>();
        PlayAnimation(data.AbilityAnimPlay);
        data.AudioSource.PlayOneShot(data.Clip);
        var hasArrived = false;
        while (IsStillTarget(victim))
        {
            if (hasArrived)
            {
                Spawn(data.BloodParticlePrefab, victim.Pivot(_bloodTarget).Position);
                RaisePlayerFeedback(_feedbackEvent);
                TryNotifyPhysicalHit(victim);
                yield break;
            }
            var distance = CloseIn(victim, Time.FixedDelta * LungeSpeed);
            hasArrived = distance < Reach && Progress(data.AbilityAnimPlay) > HitTime;
            yield return null;
        }
    }
}

public sealed class KatanaAbilityState : StabAbilityState
{
    protected override float HitTime => 0.1f;
}
