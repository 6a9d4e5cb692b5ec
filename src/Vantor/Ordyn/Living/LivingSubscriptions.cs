namespace Vantor;

public static class LivingSubscriptions
{
    /// <summary>Subscribes a state to a main's death and revival. The handler receives the main, the old and the new value.</summary>
    public static Subscription? OnIsDeadChanged<TState>(
        this TState state,
        OrdynLivingDataSet? life,
        Action<TState, IMainBehaviour, bool, bool> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(life, (l, h) => l.onIsDeadChanged += h, (l, h) => l.onIsDeadChanged -= h, handler);
}
