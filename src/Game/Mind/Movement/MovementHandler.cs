namespace Game;

/// <summary>Applies the desired velocity and rotation to the rigidbody. Exiting stops the body.</summary>
public abstract class MovementHandler : InitializedMonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementDataSet = new();

    /// <summary>The turn speed attribute: fraction of the remaining angle per second.</summary>
    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _rotateSpeed = new();

    public OrdynMovementDataSet MovementData => _movementDataSet.Data;

    public Rigidbody Rigidbody => MovementData.Rigidbody;

    public Transform MoveTransform => MovementData.MoveTransform;

    /// <summary>When false the body snaps to the desired rotation, even if rotation is locked.</summary>
    protected abstract bool HasTurnSpeed { get; }

    protected abstract Vector3 DesiredVelocity { get; }

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (HasTurnSpeed)
            _rotateSpeed.GetDataSet(Main);
        _movementDataSet.GetDataSet(Main);
        this.OnUpdate(s => s.OnUpdate());
        this.OnFixedUpdate(s => s.OnFixedUpdate());
        MovementData.DesiredLookRotation = MoveTransform.Rotation;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Rigidbody.Velocity = Vector3.Zero;
    }

    protected virtual void OnUpdate()
    {
        var desired = MovementData.DesiredLookRotation;
        if (!HasTurnSpeed)
            Turn(desired);
        else if (MovementData.CanRotate)
            Turn(
                Quaternion.Slerp(Rigidbody.Rotation, desired, Math.Clamp(Time.Delta * _rotateSpeed.Data.Current, 0, 1))
            );
    }

    private void OnFixedUpdate() => Rigidbody.Velocity = DesiredVelocity;

    private void Turn(Quaternion rotation)
    {
        if (Rigidbody.Rotation != rotation)
            Rigidbody.Rotation = rotation;
    }
}
