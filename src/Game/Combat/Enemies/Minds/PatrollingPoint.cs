namespace Game;

public record struct PatrollingPoint
{
    [Serialized]
    public Transform Point;

    /// <summary>Seconds; 0 holds the character at the point permanently.</summary>
    [Serialized]
    public float WaitTime;
}
