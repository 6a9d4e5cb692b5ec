/*
 * Fetches the bow's data and the user's hand before the routine starts, then turns to the target,
 * plays sound and animation, waits for the draw and launches one arrow. Meanwhile the update
 * blends the animation layer by the clip's progress, and finishing or cancelling takes the layer's
 * weight back to zero.
 */
using System.Collections;

namespace Game;

/// <summary>Draws the bow with the upper body and launches an arrow that homes in on the target.</summary>
public sealed class ArrowAbilityState : ArrowLaunchAbilityState
{
    private const int Layer = 1;
    private const float DrawSeconds = 0.15f;
    private const float Volume = 0.3f;

    /// <summary>On the user's blackboard.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _userRightHand = new();

    /// <summary>Layer weight over the animation's normalized time.</summary>
    [Serialized]
    private AnimationCurve _weightCurve = AnimationCurve.Linear(0, 0, 1, 1);

    /// <summary>The target's pivot that the arrow flies at.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    private ArrowAbilityDataSet _data;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _data = Main.GetDataSet<ArrowAbilityDataSet>();
        _userRightHand.Get(CurrentAbilityUser.GetBlackboard());
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } target)
            yield break;
        // Fetched once, but its position is read only at launch, so a target that moves during the
        // draw is still aimed at correctly.
        var aim = target.Pivot(_targetedTransformCVK);
        RotateToCurrentTarget();
        _data.AudioSource.PlayOneShot(_data.ArrowSound, Volume);
        PlayAnimation(_data.AbilityAnimPlay, Layer);
        yield return Yielders.Get(DrawSeconds);
        // The target can be destroyed during the wait; the ability then ends without an arrow.
        if (!Alive(aim))
            yield break;
        var hand = _userRightHand.Value.Position;
        LaunchArrow(_data.ArrowPrefab, hand, MathUtil.LookRotation(aim.Position - hand)).target = aim;
    }

    protected override void OnAbilityUpdate() => SetLayerWeight(_weightCurve.Evaluate(Progress(_data.AbilityAnimPlay)));

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        // Without this the layer would keep the last weight from the curve after a cancelled draw.
        SetLayerWeight(0);
    }

    private void SetLayerWeight(float weight) => ClipsterComponent?.Layers[Layer].Weight = Math.Clamp(weight, 0, 1);
}
