/*
 * Raises the grenade's hit event for the first eligible character that enters the trigger, and the
 * flag blocks further hits until the component is enabled again.
 */
using System.Collections;

namespace Game;

/// <summary>The blast of a grenade: hits the first character in it other than the thrower, then removes the grenade.</summary>
public sealed class GrenadeDamage : Component, ITriggerEnter
{
    [Serialized]
    private Grenade _grenade;

    private bool _justHurtedPlayer;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _justHurtedPlayer = false;
    }

    void ITriggerEnter.TriggerEnter(Contact contact)
    {
        if (
            !_justHurtedPlayer
            && contact.Other.SceneObject.Tag is "Player" or "Enemy" or "Boss"
            && contact.Other.TryGetComponent<IMainBehaviour>(out var main)
            && main != _grenade.Owner
        )
        {
            _justHurtedPlayer = true;
            _grenade.PhysicalHitEvent.Raise(
                new(_grenade.Applier, _grenade.Owner, main, new() { SourcePoint = Transform.Position })
            );
        }
        // Runs on contact with anything, even the owner or an object without a main, so a blast
        // that hurts nobody also removes the grenade.
        StartRoutine(DestroyGrenade());
    }

    private IEnumerator DestroyGrenade()
    {
        // The one-frame wait lets other contacts of the same step still find a character to hit.
        yield return null;
        Destroy(_grenade.SceneObject);
    }
}
