namespace Game;

/// <summary>Places on a character's body from which abilities work.</summary>
public sealed class AgentPivotTransformData : MBDataSet
{
    [Serialized]
    public Transform? leftFistPivot;

    [Serialized]
    public Transform? rightFistPivot;

    [Serialized]
    public Transform? stabPivot;

    [Serialized]
    public Transform? TentaclePivot;

    [Serialized]
    public Transform? GrenadeLauncherPivot;

    [Serialized]
    public Transform? SpikeGauntletPivot;

    [Serialized]
    public Transform? EyesPivot;
}
