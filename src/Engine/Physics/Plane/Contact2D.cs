namespace Engine;

/// <summary>Two colliders of the plane that touch, as one of them sees it.</summary>
public readonly record struct Contact2D(
    Collider2D Other,
    Collider2D Own,
    Vector2 Point,
    Vector2 Normal,
    Vector2 RelativeVelocity
);
