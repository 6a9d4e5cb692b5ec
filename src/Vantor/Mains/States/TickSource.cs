namespace Vantor;

/// <summary>Finds the source of a state's ticks: its main, or the static updater as a fallback.</summary>
internal static class TickSource
{
    public static T Of<T>(IMainBehaviour? main)
        where T : class, ICastableInterface
    {
        if (main is T source)
            return source;
        if (Alive(main))
            Log.Warning($"{main.Name} does not implement {typeof(T).Name}; the state uses the static updater instead.");
        return (T)((ICastableInterface?)StaticUpdater.Instance ?? NoTicks.Instance);
    }

    /// <summary>Null object used after the static updater has been destroyed on quit.</summary>
    private sealed class NoTicks : IUpdateBehaviour, IFixedUpdateBehaviour, ILateUpdateBehaviour
    {
        public static readonly NoTicks Instance = new();

        public event Action onUpdate
        {
            add { }
            remove { }
        }

        public event Action onFixedUpdate
        {
            add { }
            remove { }
        }

        public event Action onLateUpdate
        {
            add { }
            remove { }
        }
    }
}
