/*
 * Forwards move speed changes to the agent and copies its Velocity2D, as a world vector, to the
 * blackboard on each update. The agent must have entered because its maxSpeed setter writes a
 * variable that it resolves on entry.
 */
namespace Vantor;

/// <summary>Gives a path agent the actor's move speed and publishes its steering velocity. Enter the agent first.</summary>
public sealed class PathfindingMoveMind : MonoStateComponent
{
    [Serialized]
    private Vector3CVK _calculatedVelocityCVK;

    [Serialized]
    private floatCVK _moveSpeedCVK;

    [Serialized]
    private PathfindingCalculator _pathfindingCalculator;

    private IVariable<Vector3> _calculatedVelocity;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _calculatedVelocity = _calculatedVelocityCVK.Get(VariableBlackboard!)!;
        var moveSpeed = _moveSpeedCVK.Get(VariableBlackboard!)!;
        this.Subscribe(moveSpeed, (s, speed) => s._pathfindingCalculator.maxSpeed = speed);
        // Applies the value that is already there; the subscription handles changes.
        _pathfindingCalculator.maxSpeed = moveSpeed.Value;
        this.OnUpdate(s => s._calculatedVelocity.Value = GroundPlane.ToWorld(s._pathfindingCalculator.Velocity2D));
    }
}
