/*
 * Extends the path mover with its planar velocity converted to world space.
 */
namespace Game;

public sealed class RQAIPath : PathMover
{
    public Vector3 GroundVelocity => GroundPlane.ToWorld(Velocity2D);
}
