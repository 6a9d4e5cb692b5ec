namespace Game;

/// <summary>Overrides one character's attributes on enter.</summary>
public sealed class AgentCustomAttributeData : MonoStateComponent
{
    /// <summary>The new maximum.</summary>
    [Serialized]
    public float Health;

    /// <summary>Meters per second along a path.</summary>
    [Serialized]
    public float AIMoveSpeed;

    /// <summary>Seconds between shots.</summary>
    [Serialized]
    public float ShootSpeed;

    /// <summary>The key of the health attribute.</summary>
    [Serialized]
    public GenericKey HealthGK;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AIAgentDataSet>().Agent.MaxSpeed = AIMoveSpeed;
        Main.GetDataSet<OrdynNumericAttributeDataSet>(HealthGK.ID).CurrentMax = Health;
        Main.GetDataSet<AgentShootingData>().shootDelay = ShootSpeed;
    }
}
