/*
 * Hands out shared wait objects for routines. Find looks a duration up and creates and stores the
 * wait on the first request; scaled and real-time waits have separate dictionaries, because the
 * same number of seconds means a different wait in each.
 */
namespace Game;

/// <summary>Caches one wait per duration, so that routines don't allocate.</summary>
public static class Yielders
{
    private static readonly Dictionary<float, Wait> TimeInterval = [];
    private static readonly Dictionary<float, Wait> RealTimeInterval = [];

    public static Wait EndOfFrame => Wait.EndOfFrame;

    public static Wait FixedUpdate => Wait.PhysicsStep;

    public static Wait Get(float seconds) => Find(TimeInterval, seconds, Wait.Seconds);

    public static Wait GetRealtime(float seconds) => Find(RealTimeInterval, seconds, Wait.RealSeconds);

    private static Wait Find(Dictionary<float, Wait> waits, float seconds, Func<float, Wait> create)
    {
        if (!waits.TryGetValue(seconds, out var wait))
            waits[seconds] = wait = create(seconds);
        return wait;
    }
}
