namespace Vantor;

/// <summary>Scoped subscriptions to the events that states of abilities and used mains listen to most.</summary>
public static class AbilitySubscriptions
{
    public static Subscription? OnCancelRequested<TState>(
        this TState state,
        OrdynGeneralAbilityDataSet ability,
        Action<TState, IMainBehaviour> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(
            ability,
            (a, h) => a.onRequestCancelAbility += h,
            (a, h) => a.onRequestCancelAbility -= h,
            handler
        );

    public static Subscription? OnUseEnded<TState>(
        this TState state,
        VantMainUsedMainDataSet use,
        Action<TState, MainUsedMainEventArgs> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(use, (u, h) => u.onMainCancelOrFinish += h, (u, h) => u.onMainCancelOrFinish -= h, handler);

    /// <summary>The handler receives the old and the new value.</summary>
    public static Subscription? OnValueChanged<TState, T>(
        this TState state,
        ValueDataSet<T> variable,
        Action<TState, IMainBehaviour, T, T> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(variable, (v, h) => v.onValueChanged += h, (v, h) => v.onValueChanged -= h, handler);

    public static Subscription? OnSlotReleased<TState>(
        this TState state,
        OrdynOccupiableSlotDataSet slots,
        Action<TState, IMainBehaviour, OccupationInfo> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(slots, (s, h) => s.onReleaseSlot += h, (s, h) => s.onReleaseSlot -= h, handler);

    public static Subscription? OnMoment<TState>(
        this TState state,
        AnimPlayMoment moment,
        Action<TState, AnimPlayMoment> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(moment, (m, h) => m.onMomentPassed += h, (m, h) => m.onMomentPassed -= h, handler);

    public static void OnWindow<TState>(
        this TState state,
        MomentWindow window,
        Action<TState, MomentWindow> opened,
        Action<TState, MomentWindow> closed
    )
        where TState : MonoStateComponent
    {
        state.Subscribe(window, (w, h) => w.onStartMoment += h, (w, h) => w.onStartMoment -= h, opened);
        state.Subscribe(window, (w, h) => w.onEndMoment += h, (w, h) => w.onEndMoment -= h, closed);
    }
}
