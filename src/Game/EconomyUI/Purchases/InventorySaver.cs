namespace Game;

/// <summary>
/// Saves the inventory's blackboard at the end of a frame in which it changed. A purchase takes the price and grants the
/// item within one frame, so the file never holds one without the other.
/// </summary>
public sealed class InventorySaver : DirezizApplicationBehaviour, IAfterFrameTick
{
    [Serialized]
    private BaseVariableBlackboard _blackboard;

    /// <summary>Gaining these during a run is saved once the run stops, to keep file writes out of the fight.</summary>
    [Serialized]
    private List<ItemKeyProvider> _currencies = [];

    /// <summary>Other variables of the blackboard whose changes are saved.</summary>
    [Serialized]
    private List<stringCVK> _selections = [];

    /// <summary>Currency that is earned but still flying; saved like the currencies themselves.</summary>
    [Serialized]
    private List<intCVK> _pending = [];

    private bool _hasChanged;
    private bool _hasGainedCurrency;

    public override void OnApplicationInjected(bool wasInjected)
    {
        if (_isInjected)
            return;
        base.OnApplicationInjected(wasInjected);
        DefaultPlayerInventory.onItemAdded += OnItemAdded;
        DefaultPlayerInventory.onItemRemoved += (_, _) => _hasChanged = true;
        foreach (var key in _selections)
            key.Get(_blackboard)?.onVariableValueChanged += _ => _hasChanged = true;
        foreach (var key in _pending)
            key.Get(_blackboard)?.onVariableValueChanged += _ => _hasGainedCurrency = true;
    }

    public void AfterFrameTick()
    {
        if (!_hasChanged && (!_hasGainedCurrency || GameModeStatusProvider.IsGameModeRunning))
            return;
        _hasChanged = _hasGainedCurrency = false;
        _blackboard.SaveBlackboardToFile();
    }

    private void OnItemAdded(string key, int amount)
    {
        var isCurrency = false;
        foreach (var currency in _currencies)
            isCurrency |= currency.Key == key;
        _hasGainedCurrency |= isCurrency;
        _hasChanged |= !isCurrency;
    }
}
