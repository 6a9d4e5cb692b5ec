namespace Drevno;

/// <summary>Teleports the other collider's object.</summary>
public sealed class T_SetPosition : BaseTriggerResponse
{
    [Serialized]
    public Vector3 TeleportPosition;

    /// <summary>The axes on which <see cref="TeleportPosition"/> applies.</summary>
    [Serialized]
    public V3AxisCombination AxisCombination = V3AxisCombination.XYZ;

    /// <summary>Move by <see cref="OffsetVector"/> instead.</summary>
    [Serialized]
    public bool OffetPosition;

    [Serialized]
    public Vector3 OffsetVector;

    public override void OnResponse(Collider interaction)
    {
        var position = interaction.Transform.Position;
        interaction.Transform.Position = OffetPosition
            ? position + OffsetVector
            : position.Set(TeleportPosition, AxisCombination);
    }
}
