namespace Game;

/// <summary>The placeholder mind of a character that a spline moves; it steers nothing.</summary>
public sealed class OrdynSplineMoveMind : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _moveSpeed = new();

    [Serialized]
    private VantDataSetGetter<OrdynMoveInputDataSet> _moveInput = new();
}
