/*
 * Checks each collider that the trigger reports for a main on the same object, and compares that
 * main with the player's and its host's.
 */
namespace Game;

/// <summary>Finishes when the mind or its host enters a trigger.</summary>
public sealed class WaitForPlayerTouchState : MonoStateComponent
{
    [Serialized]
    private TriggerDetector _detector;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.SubscribeColliders(_detector, (s, other) => s.OnTouched(other));
    }

    private void OnTouched(Collider other)
    {
        // The host is read at the moment of touch, so one taken after this state began counts too.
        if (
            other.GetComponent<IMainBehaviour>() is { } main
            && (main == RQMainGroups.Player || main == HostObjects.Player.HostMain)
        )
            FinishIfNot();
    }
}
