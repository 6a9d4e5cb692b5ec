namespace Vantor;

/// <summary>Drives a body on the ground plane at a velocity from the blackboard, such as a path agent's.</summary>
public sealed class SetRigidbodyVelocityState : MonoStateComponent
{
    [Serialized]
    private Rigidbody _rigidbody;

    [Serialized]
    private VarField<Vector3CVK, Vector3> _velocity = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _velocity.Get(VariableBlackboard);
        this.OnFixedUpdate(s => s._rigidbody.Velocity = s._velocity.Value with { Y = s._rigidbody.Velocity.Y });
    }
}
