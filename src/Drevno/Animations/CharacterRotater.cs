namespace Drevno;

public static class CharacterRotater
{
    public enum Type
    {
        /// <summary>Face along the body's velocity.</summary>
        UseRigidbody,

        /// <summary>Face a world point.</summary>
        LookAtVector,

        /// <summary>Face along a direction.</summary>
        SetDirection,
    }

    /// <summary>Rotates the object; without a direction to face, it keeps its heading.</summary>
    /// <param name="TurnSpeed">The fraction of the remaining rotation that a smooth call applies.</param>
    /// <param name="FreezeY">Remove the pitch afterwards.</param>
    public static void SetRotation(
        SceneObject target,
        Type TurnType,
        Vector3 Vector,
        bool SmoothLookAt,
        float TurnSpeed,
        bool FreezeY
    )
    {
        var transform = target.Transform;
        var direction = TurnType switch
        {
            Type.UseRigidbody => target.GetComponent<Rigidbody>()?.Velocity ?? Vector3.Zero,
            Type.LookAtVector => Vector - transform.Position,
            _ => Vector,
        };
        if (direction != Vector3.Zero)
            transform.Rotation = Quaternion.Slerp(
                transform.Rotation,
                MathUtil.LookRotation(direction),
                SmoothLookAt ? Math.Clamp(TurnSpeed, 0, 1) : 1
            );
        if (FreezeY)
            transform.EulerAngles = transform.EulerAngles with { X = 0 };
    }
}
