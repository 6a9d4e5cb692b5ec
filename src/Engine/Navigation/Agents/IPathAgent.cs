namespace Engine;

/// <summary>An agent that follows paths to a destination.</summary>
public interface IPathAgent
{
    float radius { get; set; }

    float height { get; set; }

    Vector3 position { get; }

    Quaternion rotation { get; set; }

    float maxSpeed { get; set; }

    Vector3 velocity { get; }

    Vector3 desiredVelocity { get; }

    Vector3 desiredVelocityWithoutLocalAvoidance { get; set; }

    /// <summary>Along the path; infinite without one.</summary>
    float remainingDistance { get; }

    bool reachedDestination { get; }

    /// <summary>Also true at the end of a path that could not get to the destination.</summary>
    bool reachedEndOfPath { get; }

    Vector3 endOfPath { get; }

    /// <summary>Used from the next path request on; an infinite X means no destination.</summary>
    Vector3 destination { get; set; }

    bool canSearch { get; set; }

    bool canMove { get; set; }

    bool hasPath { get; }

    bool pathPending { get; }

    /// <summary>Makes the agent brake and keep its path.</summary>
    bool isStopped { get; set; }

    Vector3 steeringTarget { get; }

    /// <summary>Called before every path request.</summary>
    Action? onSearchPath { get; set; }

    void GetRemainingPath(List<Vector3> buffer, out bool stale);

    void SearchPath();

    /// <summary>Takes a calculated path or starts a prepared one; null clears the path.</summary>
    void SetPath(NavPath? path);

    void Teleport(Vector3 newPosition, bool clearPath = true);

    void Move(Vector3 deltaPosition);

    void MovementUpdate(float deltaTime, out Vector3 nextPosition, out Quaternion nextRotation);

    void FinalizeMovement(Vector3 nextPosition, Quaternion nextRotation);
}
