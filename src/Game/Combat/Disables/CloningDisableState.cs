namespace Game;

/// <summary>Walks a new clone straight ahead, out of the machine that spawned it.</summary>
public sealed class CloningDisableState : GenericDisableState
{
    /// <summary>
    /// In the unit of the move speed attribute: multiplied by the step length, it is meters per second.
    /// </summary>
    private const float MoveSpeed = 150;

    /// <summary>Seconds; with 0 it lasts until it is cancelled.</summary>
    [Serialized]
    private float _autoStopDelay;

    private OrdynMovementDataSet _movementData;

    protected override void OnDisableBegin()
    {
        _movementData = User.GetDataSet<OrdynMovementDataSet>();
        Play(Main.GetDataSet<StunnedDisableDataSet>());
        FinishAfter(_autoStopDelay);
        this.OnFixedUpdate(s => s.March());
        Log.Info("CloningDisableMain" + User.SceneObject, this);
    }

    protected override void OnDisableEnd() => Log.Info("DisableEnded", this);

    protected override void OnTimeUp()
    {
        Log.Info("DisableEnded1", this);
        base.OnTimeUp();
    }

    private void March()
    {
        var (body, velocity) = (
            _movementData.Rigidbody,
            _movementData.MoveTransform.Forward * (MoveSpeed * Time.FixedDelta)
        );
        body.Velocity = velocity with { Y = body.Velocity.Y };
    }
}
