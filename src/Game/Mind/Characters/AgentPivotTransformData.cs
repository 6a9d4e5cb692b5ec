/*
 * Holds body pivots that are set in serialized data; each may be null, so code that reads one must
 * cope with a character that lacks it.
 */
namespace Game;

/// <summary>Pivots on a character's body that abilities originate from.</summary>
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
