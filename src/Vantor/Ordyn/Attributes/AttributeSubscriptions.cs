/*
 * Adapts attribute events to a state's Subscribe by supplying one lambda that adds the handler and
 * one that removes it. The handler gets the state as its first argument, so it needn't capture it.
 */
namespace Vantor;

/// <summary>Scoped subscriptions to an attribute. Handlers receive its main, the old and the new value.</summary>
public static class AttributeSubscriptions
{
    public static Subscription? OnValueChanged<TState>(
        this TState state,
        OrdynNumericAttributeDataSet? attribute,
        Action<TState, IMainBehaviour, float, float> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(attribute, (a, h) => a.onCurrentChanged += h, (a, h) => a.onCurrentChanged -= h, handler);

    /// <summary>
    /// Reports arrival at the minimum, not staying there: with a minimum of 0, the values 5, 0, 0,
    /// 3, 0 call the handler twice.
    /// </summary>
    public static Subscription? OnMinimumReached<TState>(
        this TState state,
        OrdynNumericAttributeDataSet? attribute,
        Action<TState, IMainBehaviour, float, float> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(attribute, (a, h) => a.onMinimumReached += h, (a, h) => a.onMinimumReached -= h, handler);
}
