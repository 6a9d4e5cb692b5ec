namespace Game;

/// <summary>The kill volume below a level: deals lethal damage to the mind or its host.</summary>
public sealed class RQOutLevelTriggerDamage : Component, ITriggerEnter
{
    private const float Damage = 500;

    public void TriggerEnter(Contact contact)
    {
        var other = contact.Other;
        if (other.SceneObject.Tag != "Player" || other.GetComponent<IMainBehaviour>() is not { } main)
            return;
        RQAttributes.GetPlayerHealth(main).Current -= Damage;
        Log.Info("collided with" + other.Transform, this);
    }
}
