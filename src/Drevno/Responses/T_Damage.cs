/*
 * Deals a fixed amount of damage per response to a DamageHandler on the collider's own object,
 * sparing handlers of its own team.
 */
namespace Drevno;

/// <summary>Damages objects of other teams.</summary>
public sealed class T_Damage : BaseTriggerResponse
{
    [Serialized]
    public Team Team;

    [Serialized, NotNegative]
    public float Damage = 100;

    public override void OnResponse(Collider interaction)
    {
        if (interaction.TryGetComponent(out DamageHandler? handler) && handler.Team != Team)
            handler.TakeDamage(SceneObject, Damage);
    }
}
