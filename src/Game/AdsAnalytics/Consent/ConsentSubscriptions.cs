/*
 * Gives Subscribe a matching pair of delegates, one to add and one to remove the handler, so the
 * state can detach from the consent service without keeping the handler itself.
 */
namespace Game;

/// <summary>Subscribes a state to the consent dialog's events until it exits.</summary>
internal static class ConsentSubscriptions
{
    public static Subscription? OnConsentOpened<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(Services.Consent, (c, h) => c.Opened += h, (c, h) => c.Opened -= h, handler);

    public static Subscription? OnConsentClosed<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(Services.Consent, (c, h) => c.Closed += h, (c, h) => c.Closed -= h, handler);
}
