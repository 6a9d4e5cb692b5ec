using System.Collections;

namespace Game;

/// <summary>Launches homing missiles at the user's current target in sequence, then finishes the ability.</summary>
internal static class Salvo
{
    /// <summary>The ability main owns the missiles, so its power is set to each missile's fraction of the skill's damage.</summary>
    /// <param name="startPoint">Returns the launch position for the user.</param>
    public static IEnumerator Launch(
        IMainBehaviour main,
        SceneObject template,
        int count,
        float interval,
        Func<IMainBehaviour, Vector3> startPoint
    )
    {
        var ability = main.GetDataSet<OrdynGeneralAbilityDataSet>();
        var user = ability.AbilityUser;
        var damage = RQAttributes.GetSkillData(user).GetCurrentAbilityData().AbilityDamage;
        RQAttributes.GetPower(main).SetAll(damage / Math.Max(count, 1), 0);
        if (user.GetDataSet<AgentTargetingDataSet>().CurrentTarget is not { } target)
        {
            ability.InvokeAbilityCancelled();
            main.StopIfNot();
            yield break;
        }
        for (var i = 0; i < count && Alive(target); i++)
        {
            var missile = main.GOPool!.Retrieve(template, startPoint(user), Quaternion.Identity)!
                .GetComponent<HomingMissile>()!;
            missile.UpdateTarget(target.MovementTransform, Vector3.UnitY);
            (missile.Owner, missile.Applier, missile.TargetMain) = (main, main, target);
            yield return Yielders.Get(interval);
        }
        ability.CheckoutAbilityFinished();
    }
}
