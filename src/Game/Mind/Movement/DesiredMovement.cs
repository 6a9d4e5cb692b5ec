namespace Game;

public static class DesiredMovement
{
    /// <summary>Wishes to face along a direction on the ground; without one the character keeps its last wish.</summary>
    public static void LookAlong(this OrdynMovementDataSet movement, Vector3 direction)
    {
        direction.Y = 0;
        if (direction != Vector3.Zero)
            movement.DesiredLookRotation = MathUtil.LookRotation(direction);
    }
}
