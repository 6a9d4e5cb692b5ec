/*
 * Lets code that is not a component receive frame, fixed and late ticks and run routines through
 * one persistent singleton. The static events store handlers in one list per tick, and the
 * engine's tick callbacks raise the matching list. The interface events forward to the static
 * ones, so the instance can also be handed to a TickListener as its source.
 */
using System.Collections;

namespace Vantor;

/// <summary>Provides the engine's ticks and routines to objects that are not components.</summary>
public sealed class StaticUpdater
    : PersistentSingleton<StaticUpdater>,
        IUpdateBehaviour,
        IFixedUpdateBehaviour,
        ILateUpdateBehaviour,
        IFrameTick,
        IStepTick,
        IAfterFrameTick
{
    private readonly CallbackList<Action> _onUpdate = new();
    private readonly CallbackList<Action> _onFixedUpdate = new();
    private readonly CallbackList<Action> _onLateUpdate = new();

    public static event Action onUpdate
    {
        add => instance?._onUpdate.Add(value);
        // Goes through Existing because unsubscribing during shutdown must not bring up a new
        // updater; without one there is no list to remove from.
        remove => Existing?._onUpdate.Remove(value);
    }

    public static event Action onFixedUpdate
    {
        add => instance?._onFixedUpdate.Add(value);
        remove => Existing?._onFixedUpdate.Remove(value);
    }

    public static event Action onLateUpdate
    {
        add => instance?._onLateUpdate.Add(value);
        remove => Existing?._onLateUpdate.Remove(value);
    }

    /// <summary>
    /// Implemented explicitly because a class cannot declare a static and an instance event of the
    /// same name. Both routes end in the same list, so a handler added by one can be removed by the
    /// other.
    /// </summary>
    event Action IUpdateBehaviour.onUpdate
    {
        add => onUpdate += value;
        remove => onUpdate -= value;
    }

    event Action IFixedUpdateBehaviour.onFixedUpdate
    {
        add => onFixedUpdate += value;
        remove => onFixedUpdate -= value;
    }

    event Action ILateUpdateBehaviour.onLateUpdate
    {
        add => onLateUpdate += value;
        remove => onLateUpdate -= value;
    }

    public static StaticUpdater? Instance => instance;

    /// <summary>
    /// Starts a routine that survives scene changes. Returns null once the updater has been destroyed on quit.
    /// </summary>
    public static Routine? StartStaticCoroutine(IEnumerator routine) =>
        instance is { IsDestroyed: false } updater ? updater.StartRoutine(routine) : null;

    public static void StopStaticCoroutine(IEnumerator? routine) => Existing?.StopRoutine(routine);

    public static void StopStaticCoroutine(Routine? handle) => Existing?.StopRoutine(handle);

    void IFrameTick.FrameTick() => _onUpdate.RaiseTick(this);

    void IStepTick.StepTick() => _onFixedUpdate.RaiseTick(this);

    void IAfterFrameTick.AfterFrameTick() => _onLateUpdate.RaiseTick(this);
}
