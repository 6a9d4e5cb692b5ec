/*
 * Spawns an arrow and gives it its owner, applier, user transform and the current skill's damage
 * at launch. The target is left to the caller, which sets it on the returned arrow:
 * ArrowAbilityState a pivot, CactusThornAbilityState null.
 */
namespace Game;

/// <summary>Base of the abilities whose projectiles are <see cref="ArrowMove"/> bodies.</summary>
public abstract class ArrowLaunchAbilityState : TargetedRoutineAbilityState
{
    protected ArrowMove LaunchArrow(SceneObject template, Vector3 position, Quaternion rotation)
    {
        var arrow = Spawn(template, position, rotation)!.GetComponent<ArrowMove>()!;
        (arrow.Owner, arrow.Applier) = (CurrentAbilityUser, Main);
        (arrow.UserTransform, arrow.Damage) = (CurrentAbilityUser.MovementTransform, CurrentSkill.AbilityDamage);
        return arrow;
    }
}
