namespace Game;

/// <summary>The end of the world: whoever the player is falls to its death here.</summary>
public sealed class RQOutLevelTriggerDamage : Component, ITriggerEnter
{
    private const float Damage = 500;

    public void TriggerEnter(Contact contact)
    {
        var other = contact.Other;
        if (other.SceneObject.Tag != "Player" || other.GetComponent<IMainBehaviour>() is not { } main)
            return;
        main.GetDataSet<OrdynNumericAttributeDataSet>("Health").Current -= Damage;
        Log.Info("collided with" + other.Transform, this);
    }
}
