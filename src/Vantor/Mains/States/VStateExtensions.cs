namespace Vantor;

/// <summary>What owners do with states of any kind.</summary>
public static class VStateExtensions
{
    private static readonly Stack<IInitializedSubState> Initializing = [];

    public static void TryInitializeIfInitializedSubState(this IActorState? actorState, IScriptableObjectPool? pool)
    {
        if (actorState is not IInitializedSubState { IsInitialized: false } state)
            return;
        if (Initializing.Contains(state))
            throw new InvalidOperationException($"The state {state} contains itself.");
        Initializing.Push(state);
        try
        {
            state.Initialize(pool);
        }
        finally
        {
            Initializing.Pop();
        }
    }

    /// <summary>As above with the main's pool, which is asked for only when the state needs it.</summary>
    public static void InitializeFor(this IActorState? actorState, IMainBehaviour main)
    {
        if (actorState is IInitializedSubState { IsInitialized: false })
            actorState.TryInitializeIfInitializedSubState(main.SOPool);
    }

    /// <summary>The states on an object, but for the one that runs them.</summary>
    internal static IEnumerable<TState> StatesFor<TState>(this SceneObject place, IActorState composite)
        where TState : class, IActorState =>
        place.GetComponents<TState>().Where(state => !ReferenceEquals(state, composite));

    /// <summary>Makes the state run, or not run, for the main.</summary>
    public static void CheckoutIf(this IActorState state, IMainBehaviour? main, bool value)
    {
        if (value == state.IsRunning)
            return;
        if (value)
            state.CheckoutEnter(main);
        else
            state.CheckoutExit();
    }

    /// <summary>The state to enter: a pooled copy of an asset, else the state itself.</summary>
    public static IActorState TakeInstance(this IActorState state, IScriptableObjectPool? pool, IMainBehaviour? main)
    {
        if (!state.IsPoolableScriptableObject)
            return state;
        if (pool?.Retrieve((IPoolableScriptableObject)state) is IActorState copy)
            return copy;
        Log.Error($"{main?.Transform} failed to provide ScriptableObjectPool!", main);
        return new DirezizEmptyState();
    }

    /// <summary>Gives back what <see cref="TakeInstance"/> took, once the state has been left.</summary>
    public static void ReturnInstance(this IActorState state, IScriptableObjectPool? pool)
    {
        if (state.IsPoolableScriptableObject)
            pool?.Return((IPoolableScriptableObject)state);
    }
}
