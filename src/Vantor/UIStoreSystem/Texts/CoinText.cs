/*
 * Starting only registers Initialize on the channel; the text stays as it is until a raise binds
 * the inventory, shows the balance and subscribes to changes. A later raise repeats the binding,
 * which picks up a replaced inventory.
 */
namespace Vantor;

/// <summary>Shows a balance, starting with the first raise of a channel.</summary>
public sealed class CoinText : Component
{
    [Serialized]
    private EventSignalContainer? InitializeEvent;

    [Serialized]
    private BlackboardKey _playerInventoryKey;

    [Serialized]
    private InventoryDataCVK _playerInventoryCVK;

    [Serialized]
    private ItemKeyProvider _currencyKey;

    [Serialized]
    private Text _text;

    private InventoryData? _playerInventory;

    public void Initialize()
    {
        // Drops the previous subscription, so repeated raises don't stack handlers or leave one on
        // an old inventory.
        _playerInventory?.onItemChanged -= OnItemChanged;
        _playerInventory = _playerInventoryCVK.GetGlobal(_playerInventoryKey)!.Value;
        SetText(_playerInventory.GetItemCount(_currencyKey.Key));
        _playerInventory.onItemChanged += OnItemChanged;
    }

    public void SetText(int coin) => _text.Value = coin.ToString();

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Without a channel, the display waits for a direct call to Initialize.
        if (!Alive(InitializeEvent))
            return;
        InitializeEvent.Register(Initialize);
        Log.Info("Initialize event : " + InitializeEvent.Name);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        InitializeEvent?.Unregister(Initialize);
        _playerInventory?.onItemChanged -= OnItemChanged;
    }

    private void OnItemChanged(string key, int count)
    {
        // Reads the balance again, since a handler that ran earlier may have changed it after
        // count was reported.
        if (key == _currencyKey.Key)
            SetText(_playerInventory!.GetItemCount(key));
    }
}
