namespace Vantor;

/// <summary>Helpers for owners of states of any type.</summary>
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

    /// <summary>Initializes the state with the main's pool, which is only fetched if needed.</summary>
    public static void InitializeFor(this IActorState? actorState, IMainBehaviour main)
    {
        if (actorState is IInitializedSubState { IsInitialized: false })
            actorState.TryInitializeIfInitializedSubState(main.SOPool);
    }

    /// <summary>Returns the states on an object, excluding the composite that runs them.</summary>
    internal static IEnumerable<TState> StatesFor<TState>(this SceneObject sceneObject, IActorState composite)
        where TState : class, IActorState =>
        sceneObject.GetComponents<TState>().Where(state => !ReferenceEquals(state, composite));

    /// <summary>Enters or exits the state so that its running status matches the value.</summary>
    public static void CheckoutIf(this IActorState state, IMainBehaviour? main, bool value)
    {
        if (value == state.IsRunning)
            return;
        if (value)
            state.CheckoutEnter(main);
        else
            state.CheckoutExit();
    }

    /// <summary>Returns the state to enter: a pooled clone for an asset, otherwise the state itself.</summary>
    public static IActorState TakeInstance(this IActorState state, IScriptableObjectPool? pool, IMainBehaviour? main)
    {
        if (!state.IsPoolableScriptableObject)
            return state;
        if (pool?.Retrieve((IPoolableScriptableObject)state) is IActorState copy)
            return copy;
        Log.Error($"{main?.Transform} failed to provide ScriptableObjectPool!", main);
        return new DirezizEmptyState();
    }

    /// <summary>
    /// Returns a clone from <see cref="TakeInstance"/> to its pool. Call it after the state has exited.
    /// </summary>
    public static void ReturnInstance(this IActorState state, IScriptableObjectPool? pool)
    {
        if (state.IsPoolableScriptableObject)
            pool?.Return((IPoolableScriptableObject)state);
    }
}
