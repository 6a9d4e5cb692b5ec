namespace Game;

/// <summary>Adds a downward force on top of gravity.</summary>
public sealed class RQSetGravityState : MonoStateComponent
{
    /// <summary>Times the step length, the extra acceleration in meters per second squared.</summary>
    [Serialized]
    private float Force = 20;

    private readonly Action _pull;
    private OrdynMovementDataSet _movementData;

    public RQSetGravityState() => _pull = Pull;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        StaticUpdater.onFixedUpdate += _pull;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StaticUpdater.onFixedUpdate -= _pull;
    }

    private void Pull()
    {
        var body = _movementData.Rigidbody;
        body.AddForce(new Vector3(0, -(Force * body.Mass * Time.Delta), 0));
    }
}
