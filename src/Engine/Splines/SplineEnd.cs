namespace Engine;

/// <summary>What a follower does at the end of its way.</summary>
public enum SplineEnd
{
    Stop,

    /// <summary>Goes on from the other end.</summary>
    Loop,

    /// <summary>Turns round.</summary>
    Return,
}
