/*
 * Adapts many kinds of event source to one private method, Attach. The overloads for ticks,
 * buttons, channels, variables and keyed events supply a pair of add and remove lambdas and end up
 * in the generic Subscribe overloads, which differ in the number of event arguments, from none to
 * three. Those wrap the handler in a delegate of the event's type, and Attach ties it to a
 * Subscription in the state's scope. MonoStateComponent releases that scope on exit, destruction
 * and discard, so exit hooks need no matching removal.
 */
namespace Vantor;

/// <summary>
/// Scoped subscriptions for states: <c>this.OnUpdate(s => s.Tick())</c>, <c>this.Subscribe(_health, (s, value) =>
/// s.OnHealth(value))</c>. Each subscription ends just before the exit hooks run, and its handler is not called
/// afterward, even by a raise in progress. Handlers receive the state instead of capturing it, so that reentering does
/// not allocate. The methods return null without subscribing if the source is missing or the state is not running.
/// </summary>
public static class StateSubscriptions
{
    /// <summary>
    /// The tick source is resolved when this is called. If UpdateDataRecursively inserts another
    /// main during the run, InsertMain does not move existing subscriptions to the new main's tick.
    /// </summary>
    public static Subscription? OnUpdate<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(state.UpdateBehaviour, (s, h) => s.onUpdate += h, (s, h) => s.onUpdate -= h, handler);

    public static Subscription? OnFixedUpdate<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(
            state.FixedUpdateBehaviour,
            (s, h) => s.onFixedUpdate += h,
            (s, h) => s.onFixedUpdate -= h,
            handler
        );

    public static Subscription? OnLateUpdate<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(
            state.LateUpdateBehaviour,
            (s, h) => s.onLateUpdate += h,
            (s, h) => s.onLateUpdate -= h,
            handler
        );

    /// <summary>Subscribes to every frame, even while the state's main is not ticking.</summary>
    public static Subscription? OnStaticUpdate<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(
            TickSource.Of<IUpdateBehaviour>(null),
            (s, h) => s.onUpdate += h,
            (s, h) => s.onUpdate -= h,
            handler
        );

    public static Subscription? OnClick<TState>(this TState state, Button? button, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(button, (b, h) => b.OnClick.AddListener(h), (b, h) => b.OnClick.RemoveListener(h), handler);

    /// <summary>
    /// The handler takes nothing but the state, which selects the generic overload without event
    /// arguments, so the channel receives a plain Action.
    /// </summary>
    public static Subscription? Subscribe<TState>(
        this TState state,
        EventSignalContainer? channel,
        Action<TState> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(channel, (c, h) => c.Register(h), (c, h) => c.Unregister(h), handler);

    /// <summary>
    /// TSignal is inferred from the channel's type, so callers need not write any type arguments.
    /// </summary>
    public static Subscription? Subscribe<TState, T, TSignal>(
        this TState state,
        EventSignalContainer<T, TSignal>? channel,
        Action<TState, T> handler
    )
        where TState : MonoStateComponent
        where TSignal : EventSignal<T>, new() =>
        state.Subscribe(channel, (c, h) => c.Register(h), (c, h) => c.Unregister(h), handler);

    public static Subscription? Subscribe<TState, T1, T2, TSignal>(
        this TState state,
        EventSignalContainer<T1, T2, TSignal>? channel,
        Action<TState, T1, T2> handler
    )
        where TState : MonoStateComponent
        where TSignal : EventSignal<T1, T2>, new() =>
        state.Subscribe(channel, (c, h) => c.Register(h), (c, h) => c.Unregister(h), handler);

    /// <summary>Subscribes to a variable's value changes.</summary>
    public static Subscription? Subscribe<TState, T>(
        this TState state,
        IVariable<T>? variable,
        Action<TState, T> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(
            variable,
            (v, h) => v.onVariableValueChanged += h,
            (v, h) => v.onVariableValueChanged -= h,
            handler
        );

    /// <summary>Subscribes to the value changes of the field's resolved variable.</summary>
    public static Subscription? Subscribe<TState, TKey, T>(
        this TState state,
        VarField<TKey, T> field,
        Action<TState, T> handler
    )
        where TState : MonoStateComponent
        where TKey : CustomVariableKey<T> => state.Subscribe(field.HasVariable() ? field.Variable : null, handler);

    /// <summary>Subscribes to a keyed event at the field's address, relative to the state's main.</summary>
    public static Subscription? Subscribe<TState>(
        this TState state,
        OrdynEventField field,
        Action<TState, OrdynSenderArgs> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(field.For(state.Main), (f, h) => f.Subscribe(h), (f, h) => f.Unsubscribe(h), handler);

    /// <inheritdoc cref="Subscribe{TState}(TState, OrdynEventField, Action{TState, OrdynSenderArgs})"/>
    public static Subscription? Subscribe<TState, T>(
        this TState state,
        OrdynEventField<T> field,
        Action<TState, OrdynSenderArgs, T> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(field.For(state.Main), (f, h) => f.Subscribe(h), (f, h) => f.Unsubscribe(h), handler);

    /// <summary>Subscribes to any event: <c>this.Subscribe(data, (d, h) => d.onHit += h, (d, h) => d.onHit -= h, s => s.OnHit())</c>.</summary>
    public static Subscription? Subscribe<TState, TSource>(
        this TState state,
        TSource? source,
        Action<TSource, Action> add,
        Action<TSource, Action> remove,
        Action<TState> handler
    )
        where TState : MonoStateComponent
        where TSource : class =>
        Attach(
            state,
            source,
            add,
            remove,
            handler,
            static (state, handler, subscription) =>
                () =>
                {
                    // Removing a callback from a C# event does not change an invocation list that
                    // is already being called. If an event calls A and then B, and A makes the
                    // owner exit this state, B is still called; this check then keeps it from
                    // reaching the handler.
                    if (subscription.IsActive)
                        handler(state);
                }
        );

    /// <summary>For an event with arguments, write the types of the handler's parameters: <c>(MyState s, float value) => ...</c>.</summary>
    public static Subscription? Subscribe<TState, TSource, T>(
        this TState state,
        TSource? source,
        Action<TSource, Action<T>> add,
        Action<TSource, Action<T>> remove,
        Action<TState, T> handler
    )
        where TState : MonoStateComponent
        where TSource : class =>
        Attach(
            state,
            source,
            add,
            remove,
            handler,
            static (state, handler, subscription) =>
                (value) =>
                {
                    if (subscription.IsActive)
                        handler(state, value);
                }
        );

    public static Subscription? Subscribe<TState, TSource, T1, T2>(
        this TState state,
        TSource? source,
        Action<TSource, Action<T1, T2>> add,
        Action<TSource, Action<T1, T2>> remove,
        Action<TState, T1, T2> handler
    )
        where TState : MonoStateComponent
        where TSource : class =>
        Attach(
            state,
            source,
            add,
            remove,
            handler,
            static (state, handler, subscription) =>
                (first, second) =>
                {
                    if (subscription.IsActive)
                        handler(state, first, second);
                }
        );

    /// <summary>
    /// An event with more arguments needs another overload of this shape with its own IsActive
    /// check, because Attach does not see the callback's parameters.
    /// </summary>
    public static Subscription? Subscribe<TState, TSource, T1, T2, T3>(
        this TState state,
        TSource? source,
        Action<TSource, Action<T1, T2, T3>> add,
        Action<TSource, Action<T1, T2, T3>> remove,
        Action<TState, T1, T2, T3> handler
    )
        where TState : MonoStateComponent
        where TSource : class =>
        Attach(
            state,
            source,
            add,
            remove,
            handler,
            static (state, handler, subscription) =>
                (first, second, third) =>
                {
                    if (subscription.IsActive)
                        handler(state, first, second, third);
                }
        );

    /// <summary>
    /// Serves every event shape by leaving the delegate type open. For an event with a float,
    /// TCallback is Action&lt;float&gt; and THandler is Action&lt;MyState, float&gt;; bind turns
    /// the second into the first. The bind lambdas are static and get all they need as parameters,
    /// so a closure is created only when bind runs.
    /// </summary>
    private static Subscription? Attach<TState, TSource, TCallback, THandler>(
        TState state,
        TSource? source,
        Action<TSource, TCallback> add,
        Action<TSource, TCallback> remove,
        THandler handler,
        Func<TState, THandler, Subscription, TCallback> bind
    )
        where TState : MonoStateComponent
        where TSource : class
        where THandler : Delegate
    {
        // An enter hook may cause an exit and then go on to subscribe; without the running check,
        // that subscription would outlive the exit that should have ended it. Calls from the
        // OnGetVariables hooks during an enter also return null, since CheckoutEnter inserts the
        // main before it sets IsRunning.
        if (!state.IsRunning || !Alive(source))
            return null;
        // Reuse depends on getting the same handler again. A lambda that captures nothing is
        // cached by the compiler, so each enter passes the same delegate, whereas a capturing
        // lambda is a new delegate each time.
        var subscription = state.Subscriptions.FindIdle<TSource, TCallback>(handler);
        if (subscription is null)
        {
            // Created in two steps because the callback tests the IsActive of the very
            // subscription that holds it.
            subscription = new(handler);
            subscription.Callback = bind(state, handler, subscription);
            state.Subscriptions.Add(subscription);
        }
        // Runs for new and reused subscriptions alike, since the source may differ between enters
        // while the callback stays the same.
        subscription.Attach(source, add, remove);
        return subscription;
    }
}
