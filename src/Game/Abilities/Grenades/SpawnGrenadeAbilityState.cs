using System.Collections;

namespace Game;

/// <summary>Turns the user away from its target, if it has one, and drops a grenade.</summary>
public sealed class SpawnGrenadeAbilityState : GrenadeReleaseAbilityState
{
    private const float WindUpSeconds = 0.2f;

    /// <summary>An effect that appears with the grenade.</summary>
    [Serialized]
    private SceneObject? _featherExplosion;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        StopAndAnimate();
        yield return Yielders.Get(WindUpSeconds);
        Spawn(_featherExplosion, Release().Transform.Position);
    }

    protected override void OnAbilityUpdate()
    {
        if (CurrentTarget is { } target)
            RotateToTargetDir(2 * MoveTransform.Position - target.MovePosition(), TurnSpeed);
    }
}
