namespace Game;

public static class DesiredMovement
{
    /// <summary>Sets the desired rotation to a direction on the ground plane; a zero direction leaves it unchanged.</summary>
    public static void LookAlong(this OrdynMovementDataSet movement, Vector3 direction)
    {
        direction.Y = 0;
        if (direction != Vector3.Zero)
            movement.DesiredLookRotation = MathUtil.LookRotation(direction);
    }

    /// <summary>As <see cref="LookAlong"/>, but only by a fraction of the remaining angle.</summary>
    public static void TurnAlong(this OrdynMovementDataSet movement, Vector3 direction, float fraction)
    {
        direction.Y = 0;
        if (direction != Vector3.Zero)
            movement.DesiredLookRotation = Quaternion.Slerp(
                MathUtil.Valid(movement.DesiredLookRotation),
                MathUtil.LookRotation(direction),
                Math.Clamp(fraction, 0, 1)
            );
    }
}
