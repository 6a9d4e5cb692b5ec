/*
 * Gives grenade abilities their shared steps: stopping the user with an animation, and creating a
 * grenade at the user's pivot. BeforeStartAbilityRoutine must have run first, since both steps
 * read what it fetches.
 */
namespace Game;

/// <summary>Base of the abilities that release a grenade, which outlives them.</summary>
public abstract class GrenadeReleaseAbilityState : TargetedRoutineAbilityState
{
    /// <summary>Where the grenade appears; on the user's blackboard.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _grenadePivot = new();

    private GrenadeAbilityDataSet _data;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _grenadePivot.Get(CurrentAbilityUser.GetBlackboard());
        _data = Main.GetDataSet<GrenadeAbilityDataSet>();
    }

    protected void StopAndAnimate()
    {
        Rigidbody.Velocity = Vector3.Zero;
        PlayAnimation(_data.AbilityAnimPlay);
    }

    /// <summary>
    /// Credits the grenade to the user and copies the skill's damage. Target is left to the caller:
    /// GrenadeAbilityState sets it, while SpawnGrenadeAbilityState does not.
    /// </summary>
    protected Grenade Release()
    {
        _data.AudioSource.PlayOneShot(_data.LaunchClip);
        var grenade = Instantiate(_data.GrenadePrefab, _grenadePivot.Value.Position, Quaternion.Identity)
            .GetComponent<Grenade>()!;
        (grenade.Owner, grenade.Applier, grenade.Damage) = (CurrentAbilityUser, Main, CurrentSkill.AbilityDamage);
        return grenade;
    }
}
