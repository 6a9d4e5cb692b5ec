using System.Collections;

namespace Game;

/// <summary>Strikes the ground, from where a row of spikes erupts toward the target.</summary>
public sealed class SpikeAbilityState : TargetedRoutineAbilityState
{
    private const float WindUp = 0.5f;
    private const float Recovery = 0.5f;

    /// <summary>Passed on to the emitter; it does not affect the damage.</summary>
    [Serialized]
    private GenericKey? _damagedAttributeKey;

    /// <summary>On the user's blackboard: the row starts on the ground below it.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _userRightHand = new();

    /// <summary>Raised at the strike when the player is the user.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget?.MovementTransform is not { } target)
            yield break;
        var data = Main.GetDataSet<SpikeAbilityDataSet>();
        Rigidbody.Velocity = Vector3.Zero;
        RotateToCurrentTarget();
        PlayAnimation(data.AbilityAnimPlay);
        _userRightHand.Get(CurrentAbilityUser.Blackboard());
        var start = (_userRightHand.Value ?? MoveTransform).Position with { Y = 0 };
        yield return Yielders.Get(WindUp);

        RaisePlayerFeedback(_feedbackEvent);
        var emitter = Spawn(data.SpikePrefab, start)!.GetComponent<SpikeBehaviour>()!;
        // A new emitter only receives its pools on start, which is after Begin.
        emitter.Configure(emitter.SOPool, GOPool);
        (emitter.CurrentAbilityUser, emitter.Applier) = (CurrentAbilityUser, Main);
        (emitter.Damage, emitter.AttributeKey) = (CurrentSkill.AbilityDamage, _damagedAttributeKey);
        emitter.Begin();
        emitter.Transform.Rotation = MathUtil.LookRotation(target.Position - start);
        data.AudioSource.PlayOneShot(data.LaunchClip);
        yield return Yielders.Get(Recovery);
    }

    protected override void OnAbilityUpdate() { }
}
