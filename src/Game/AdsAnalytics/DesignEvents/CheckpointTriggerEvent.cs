namespace Game;

/// <summary>Counts once for the <see cref="CheckpointEventSender"/> above it when the player passes.</summary>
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
