/*
 * Ragdoll and animated body are exclusive: whatever is switched off for one is switched on for the
 * other, so calls with true need a later false.
 */
namespace Game;

public static class CharacterRagdoll
{
    /// <summary>Switches a character between its ragdoll and its own body, collider and animator.</summary>
    public static void SetRagdoll(this IMainBehaviour main, bool isRagdoll)
    {
        var character = main.GetDataSet<CharacterDataSet>();
        main.GetDataSet<OrdynMovementDataSet>().Rigidbody.IsKinematic = isRagdoll;
        if (character.Collider is { } collider)
            collider.Enabled = !isRagdoll;
        // Without a humanoid rig, only the body and the collider are switched.
        if (character.HumanoidCharacterInstance is not { } rig)
            return;
        if (isRagdoll)
            rig.DoRagdoll();
        else
            rig.UndoRagdoll();
        if (rig.Animator is { } animator)
            animator.Enabled = !isRagdoll;
    }
}
