namespace Game;

/// <summary>Moves the body by its animation's root motion.</summary>
public sealed class RQRootmotionMovementHandlingState : MovementHandler
{
    /// <summary>Otherwise the gravity vector is added to the velocity as a constant.</summary>
    [Serialized]
    private bool _noGravity;

    [Serialized]
    private VantDataSetGetter<OrdynAnimatedCharacterDataSet> _animatedCharacter = new();

    protected override bool HasTurnSpeed => true;

    protected override Vector3 DesiredVelocity =>
        _animatedCharacter.Data.AnimatorMotion.Velocity + (_noGravity ? Vector3.Zero : Physics.Gravity);

    protected override void OnBBMainEnter()
    {
        _animatedCharacter.GetDataSet(Main);
        base.OnBBMainEnter();
    }
}
