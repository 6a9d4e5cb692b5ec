namespace Vantor;

/// <summary>The desired velocity is the animation's root motion without its sideways drift.</summary>
public sealed class OrdynRootMotionDesiredVelocityCalculation : DesiredMovementRule
{
    [Serialized]
    private VantDataSetGetter<OrdynAnimatedCharacterDataSet> _animatedData = new();

    [Serialized]
    private float _velocityScale = 1;

    protected override void GetDataSets()
    {
        base.GetDataSets();
        _animatedData.GetDataSet(Main);
    }

    protected override void Apply()
    {
        if (Movement.FacingTransform is not { } facing)
            return;
        var local = facing.InverseTransformDirection(_animatedData.Data.AnimatorMotion.Velocity);
        Movement.DesiredMoveVelocity = facing.TransformDirection(local with { X = 0 }) * _velocityScale;
    }
}
