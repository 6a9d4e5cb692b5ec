namespace Vantor;

/// <summary>A rule that writes a desired value of the main's movement data.</summary>
public abstract class DesiredMovementRule : ConfiguredUpdateRule
{
    [Serialized]
    private ConfiguredUpdateField _update = new();

    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementData = new();

    protected override ConfiguredUpdateField Update => _update;

    protected OrdynMovementDataSet Movement => _movementData.Data;

    protected override void GetDataSets() => _movementData.GetDataSet(Main);

    /// <summary>
    /// Rotates the desired look direction toward a direction by one frame's amount; a vertical direction sets it to
    /// zero.
    /// </summary>
    protected void LookToward(Vector3 direction, float rate)
    {
        if (Movement.FacingTransform is { } facing)
            Movement.DesiredLookDirection = VMath.RotateTowards(
                facing.Rotation,
                direction,
                facing.Up,
                facing.Forward,
                rate
            );
    }
}
