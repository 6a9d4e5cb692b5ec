namespace Game;

/// <summary>Pulls the body down harder than the world does.</summary>
public sealed class RQSetGravityState : MonoStateComponent
{
    [Serialized]
    private float Force = 20;

    private readonly Action _pull;
    private OrdynMovementDataSet _movementData = null!;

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
