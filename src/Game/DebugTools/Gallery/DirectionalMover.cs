namespace Game;

/// <summary>Moves a body over the ground with a directional input.</summary>
public sealed class DirectionalMover : Component, IStepTick
{
    [Serialized]
    private DirectionalInput _input;

    [Serialized]
    private Rigidbody _body;

    [Serialized]
    private float _speed = 5;

    void IStepTick.StepTick()
    {
        var velocity = _input.NormalizedOutputVector * (Math.Min(_input.OutputMagnitude, 1) * _speed);
        _body.Velocity = new Vector3(velocity.X, _body.Velocity.Y, velocity.Y);
    }
}
