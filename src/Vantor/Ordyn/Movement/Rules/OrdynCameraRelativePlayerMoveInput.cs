namespace Vantor;

/// <summary>Turns the keys or the left stick into move and look input, relative to a camera's yaw.</summary>
public sealed class OrdynCameraRelativePlayerMoveInput : ConfiguredUpdateRule
{
    [Serialized]
    private ConfiguredUpdateField _inputUpdate = new();

    [Serialized]
    private VantDataSetGetter<OrdynMoveInputDataSet> _moveInputData = new();

    [Serialized]
    private VantDataSetGetter<OrdynVariableDataSet<Transform>> _cameraTransform = new();

    protected override ConfiguredUpdateField Update => _inputUpdate;

    protected override void GetDataSets()
    {
        _moveInputData.GetDataSet(Main);
        _cameraTransform.GetDataSet(Main);
    }

    protected override void Apply()
    {
        var (input, axes) = (_moveInputData.Data, new Vector3(Input.Horizontal, 0, Input.Vertical));
        if (axes == Vector3.Zero || _cameraTransform.Data.Value is not { } camera)
        {
            input.MoveInputPercentage = Vector3.Zero;
            return;
        }
        var direction = MathUtil.Normalized(Vector3.Transform(axes, MathUtil.Euler(0, camera.EulerAngles.Y, 0)));
        input.MoveInputPercentage = direction * Math.Max(MathF.Abs(axes.X), MathF.Abs(axes.Z));
        input.LookInputDirection = direction with { Y = 0 };
    }
}
