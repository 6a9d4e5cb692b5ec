/*
 * Raises an event channel and a C# event that call the same ten listener objects. Run registers
 * each listener on both sides, and Comparison.Run divides the times by Raises, so a result covers
 * one raise with its ten calls and not a single call.
 */
namespace Bench;

/// <summary>Compares an event channel with a C# event that has the same listeners.</summary>
internal static class EventBench
{
    private const int Listeners = 10;
    private const int Raises = 1000;

    /// <summary>
    /// Gives the listeners a visible effect, so that their calls cannot be optimized away.
    /// </summary>
    private static int _received;

    private static event Action? Plain;

    public static void Run()
    {
        Runtime.Reset();
        var channel = new EventSignalContainer();
        for (var i = 0; i < Listeners; i++)
        {
            var listener = new Listener();
            Plain += listener.Receive;
            channel.Register(listener.Receive);
        }
        Comparison.Run(
            "a channel raised, ten listeners",
            () =>
            {
                for (var i = 0; i < Raises; i++)
                    channel.Raise();
            },
            "a C# event with the same",
            static () =>
            {
                for (var i = 0; i < Raises; i++)
                    Plain?.Invoke();
            },
            Raises,
            2
        );
    }

    private sealed class Listener
    {
        public void Receive() => _received++;
    }
}
