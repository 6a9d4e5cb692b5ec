/*
 * Holds plain public fields, so assigning one raises no change event and readers see the new value
 * at their next read.
 */
namespace Game;

/// <summary>A character's shooting settings.</summary>
public sealed class AgentShootingData : MBDataSet
{
    [Serialized]
    public bool ShootProjectile = true;

    [Serialized]
    public float shootRange;

    /// <summary>Seconds.</summary>
    [Serialized]
    public float shootDelay;

    [Serialized]
    public float bulletSpeed;

    /// <summary>
    /// Whole points only; the attribute does not check values that code assigns.
    /// </summary>
    [Serialized, NotNegative]
    public int shootDamage;

    /// <summary>Where shots and their flash start.</summary>
    [Serialized]
    public Transform? bulletPivot;

    [Serialized]
    public SceneObject? bulletPrefab;

    [Serialized]
    public SceneObject? weaponPrefab;

    [Serialized]
    public ParticleSystem? muzzleParticleSy;

    [Serialized]
    public SceneObject? bullet;
}
