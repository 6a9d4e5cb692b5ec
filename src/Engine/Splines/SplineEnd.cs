namespace Engine;

/// <summary>What a follower does at the end of its spline.</summary>
public enum SplineEnd
{
    Stop,

    /// <summary>Continues from the other end.</summary>
    Loop,

    /// <summary>Reverses direction.</summary>
    Return,
}
