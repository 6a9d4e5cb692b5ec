namespace Game;

/// <summary>Turns a character's wishes into the speed and the rotation of its body. Leaving it stops the body.</summary>
public abstract class MovementHandler : InitializedMonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementDataSet = new();

    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _rotateSpeed = new();

    private readonly Action _update;
    private readonly Action _fixedUpdate;

    protected MovementHandler() => (_update, _fixedUpdate) = (OnUpdate, OnFixedUpdate);

    public OrdynMovementDataSet MovementData => _movementDataSet.Data;

    public Rigidbody Rigidbody => MovementData.Rigidbody;

    public Transform MoveTransform => MovementData.MoveTransform;

    /// <summary>Else the body takes the wished rotation at once, whether or not it may turn.</summary>
    protected abstract bool HasTurnSpeed { get; }

    protected abstract Vector3 DesiredVelocity { get; }

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (HasTurnSpeed)
            _rotateSpeed.GetDataSet(Main);
        _movementDataSet.GetDataSet(Main);
        RegisterUpdate(UpdateMode.Update, _update);
        RegisterUpdate(UpdateMode.FixedUpdate, _fixedUpdate);
        MovementData.DesiredLookRotation = MoveTransform.Rotation;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Rigidbody.Velocity = Vector3.Zero;
        UnregisterUpdate(UpdateMode.Update, _update);
        UnregisterUpdate(UpdateMode.FixedUpdate, _fixedUpdate);
    }

    protected virtual void OnUpdate()
    {
        var wish = MovementData.DesiredLookRotation;
        if (!HasTurnSpeed)
            Turn(wish);
        else if (MovementData.CanRotate)
            Turn(Quaternion.Slerp(Rigidbody.Rotation, wish, Math.Clamp(Time.Delta * _rotateSpeed.Data.Current, 0, 1)));
    }

    private void OnFixedUpdate() => Rigidbody.Velocity = DesiredVelocity;

    private void Turn(Quaternion rotation)
    {
        if (Rigidbody.Rotation != rotation)
            Rigidbody.Rotation = rotation;
    }
}
