namespace Game;

/// <summary>
/// Increments the count of its parent <see cref="CheckpointEventSender"/> the first time the player passes.
/// </summary>
public sealed class CheckpointTriggerEvent : Component, ITriggerEnter
{
    public void TriggerEnter(Contact contact)
    {
        if (contact.Other.SceneObject.Tag != "Player" || GetComponent<Collider>() is not { Enabled: true } trigger)
            return;
        GetComponentInParent<CheckpointEventSender>()?.IncreaseIndex();
        trigger.Enabled = false;
    }
}
