namespace Game;

/// <summary>Walks its main back and forth along its parent's X axis.</summary>
public sealed class PacingState : MonoStateComponent
{
    private const float TurnSpeed = 540;

    /// <summary>Meters to either side.</summary>
    [Serialized]
    private float _reach = 5.4f;

    /// <summary>Meters per second; negative to start toward the left.</summary>
    [Serialized]
    private float _speed = 1.6f;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUpdate(s => s.Walk());
    }

    private void Walk()
    {
        var body = Main.MovementTransform;
        if (body.LocalPosition.X * Math.Sign(_speed) > _reach)
            _speed = -_speed;
        Main.MoveDirection = Vector3.UnitX * Math.Sign(_speed);
        body.LocalPosition += Vector3.UnitX * (_speed * Time.Delta);
        body.Rotation = MathUtil.RotateTowards(
            body.Rotation,
            MathUtil.LookRotation(Main.MoveDirection),
            TurnSpeed * Time.Delta
        );
    }
}
