/*
 * Wraps a PathfindingCalculatorLite for an actor: entering hands it the transform and seeker and
 * joins it to the batch, and leaving takes it out. Steer runs per frame and only exchanges values,
 * setting speed and destination and reading the velocity that the agent's latest physics step
 * produced.
 */
namespace Vantor;

/// <summary>Steers an actor to the move target on its blackboard and writes the desired velocity and direction back.</summary>
public sealed class PathfindingCalculatorState : MonoStateComponent
{
    /// <summary>Closer than this, the actor heads straight for the target.</summary>
    private const float DirectApproachDistance = 2;

    /// <summary>Multiplies the move speed.</summary>
    [Serialized]
    private float _speed = 10;

    [Serialized]
    private VariableField<floatCVK, float> _moveSpeed = new();

    [Serialized]
    private VariableField<TransformCVK, Transform> _moveTransform = new();

    [Serialized]
    private VariableField<Vector3CVK, Vector3> _moveTarget = new();

    [Serialized]
    private VariableField<boolCVK, bool> _hasMoveTarget = new();

    [Serialized]
    private VariableField<Vector3CVK, Vector3> _desiredVelocity = new();

    [Serialized]
    private VariableField<Vector3CVK, Vector3> _desiredDirection = new();

    [Serialized]
    private VariableField<SeekerCVK, Seeker> _seeker = new();

    [Serialized]
    private PathfindingCalculatorLite _pathfindingCalculator = new();

    /// <summary>
    /// Binds the fields to the blackboard; OnActorEnter and Steer read their values, so this must
    /// come first.
    /// </summary>
    protected override void OnGetVariablesFromActor()
    {
        base.OnGetVariablesFromActor();
        _moveTransform.Get(VariableBlackboard);
        _moveSpeed.Get(VariableBlackboard);
        _moveTarget.Get(VariableBlackboard);
        _desiredVelocity.Get(VariableBlackboard);
        _hasMoveTarget.Get(VariableBlackboard);
        _seeker.Get(VariableBlackboard);
        _desiredDirection.Get(VariableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // Set before CheckoutStart, since an agent without a living transform isn't stepped.
        _pathfindingCalculator.MovementTransform = _moveTransform.Value;
        _pathfindingCalculator.Seeker = _seeker.Value;
        _pathfindingCalculator.CheckoutStart();
        this.OnUpdate(s => s.Steer());
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _pathfindingCalculator.CheckoutExit();
    }

    private void Steer()
    {
        var (agent, moved) = (_pathfindingCalculator, _moveTransform.Value);
        if (!_hasMoveTarget.Value)
        {
            // Moves the destination to the actor's own position, so that the agent doesn't keep
            // searching for a path to the old target.
            agent.destination = moved.Position;
            (_desiredVelocity.Value, _desiredDirection.Value) = (Vector3.Zero, moved.Forward);
            return;
        }
        // A move speed of 0.5 with the default multiplier of 10 gives 5 m/s.
        agent.MaxSpeed = _speed * _moveSpeed.Value;
        agent.destination = _moveTarget.Value;
        var toTarget = _moveTarget.Value - moved.Position;
        // Near the target, the offset itself becomes the velocity: 1.5 m away gives 1.5 m/s, which
        // shrinks on approach. This bypasses the path and the agent's maximum speed, and keeps the
        // height difference.
        var velocity = toTarget.Length() < DirectApproachDistance ? toTarget : agent.velocity;
        (_desiredVelocity.Value, _desiredDirection.Value) = (velocity, MathUtil.Normalized(velocity));
    }
}
