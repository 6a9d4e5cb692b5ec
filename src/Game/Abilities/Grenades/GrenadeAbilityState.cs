/*
 * Releases the grenade as soon as the animation starts, then keeps the ability running for a short
 * follow-through. Without a target, the routine ends before anything is played or thrown.
 */
using System.Collections;

namespace Game;

/// <summary>Throws a grenade at the target's position.</summary>
public sealed class GrenadeAbilityState : GrenadeReleaseAbilityState
{
    private const float FollowThroughSeconds = 0.3f;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } target)
            yield break;
        StopAndAnimate();
        Release().Target = target.TryGetDataSet<OrdynMovementDataSet>()?.MoveTransform ?? target.MovementTransform;
        yield return Yielders.Get(FollowThroughSeconds);
    }
}
