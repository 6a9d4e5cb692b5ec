namespace Engine;

public enum PathState
{
    /// <summary>Not yet handed to a seeker.</summary>
    Created,

    Pending,

    /// <summary>Calculated, failed or canceled.</summary>
    Done,
}
