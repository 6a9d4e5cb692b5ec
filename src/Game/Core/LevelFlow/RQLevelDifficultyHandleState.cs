/*
 * On entry, sets five attributes of each character in the normal enemy group from the level's
 * RQLevelDifficultyDataSet, one rate to each attribute.
 */
namespace Game;

/// <summary>Applies the level's difficulty rates to its normal enemies.</summary>
public sealed class RQLevelDifficultyHandleState : MonoStateComponent
{
    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        var level = Main.GetDataSet<RQLevelDifficultyDataSet>();
        foreach (var enemy in RQMainGroups.NormalEnemyGroup?.MainList ?? [])
        {
            Scale(RQAttributes.GetCooldownMultiplier(enemy), level.CooldownRate);
            Scale(RQAttributes.GetPower(enemy), level.PowerRate);
            Scale(RQAttributes.GetProjectileSpeedMultiplier(enemy), level.ProjectileSpeedRate);
            Scale(RQAttributes.GetAimingSpeedMultiplier(enemy), level.AimingSpeedRate);
            Scale(RQAttributes.GetHealth(enemy), level.HealthRate);
        }
    }

    /// <summary>
    /// Multiplies Base, not the current value, so entering the state again does not compound the
    /// rate: a base of 100 at rate 1.5 gives 150 each time.
    /// </summary>
    private static void Scale(OrdynNumericAttributeDataSet attribute, float rate) =>
        attribute.SetCurrentOverflowing(attribute.Base * rate);
}
