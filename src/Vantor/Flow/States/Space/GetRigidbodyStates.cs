namespace Vantor;

/// <summary>Stores a rigidbody's motion in a variable.</summary>
public abstract class GetRigidbodyState : StoringState
{
    /// <summary>The rigidbody to read. The misspelled name is the one that content uses.</summary>
    [Serialized]
    private VarField<RigidbodyCVK, Rigidbody> _rigibodyData = new();

    protected Vector3 Velocity => _rigibodyData.Value.Velocity;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _rigibodyData.Get(_variableBlackboard);
    }
}

public sealed class GetRigidbodyVelocityState : GetRigidbodyState
{
    [Serialized]
    private VarField<Vector3CVK, Vector3> _velocityData = new();

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _velocityData.Get(_variableBlackboard);
    }

    protected override void Step() => _velocityData.Value = Velocity;
}

/// <summary>Stores the speed, or zero if it is below the threshold.</summary>
public sealed class GetRigidbodySpeedState : GetRigidbodyState
{
    [Serialized]
    private VarField<floatCVK, float> _speedData = new();

    [Serialized]
    private VarField<floatCVK, float> _speedThreshold = new();

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _speedData.Get(_variableBlackboard);
        _speedThreshold.Get(_variableBlackboard);
    }

    protected override void Step()
    {
        var speed = Velocity.Length();
        _speedData.Value = speed < _speedThreshold.Value ? 0 : speed;
    }
}
