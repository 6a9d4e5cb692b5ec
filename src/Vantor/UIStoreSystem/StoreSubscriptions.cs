namespace Vantor;

/// <summary>Subscriptions of states to buttons and inventories; they end when the state exits.</summary>
public static class StoreSubscriptions
{
    /// <summary>The handler receives the item's key and its new count.</summary>
    public static Subscription? OnItemChanged<TState>(
        this TState state,
        InventoryData? inventory,
        Action<TState, string, int> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(inventory, (i, h) => i.onItemChanged += h, (i, h) => i.onItemChanged -= h, handler);
}
