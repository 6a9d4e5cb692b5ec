namespace Game;

/// <summary>Takes the mind's place in a character that a spline moves; it steers nothing.</summary>
public sealed class OrdynSplineMoveMind : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _moveSpeed = new();

    [Serialized]
    private VantDataSetGetter<OrdynMoveInputDataSet> _moveInput = new();
}
