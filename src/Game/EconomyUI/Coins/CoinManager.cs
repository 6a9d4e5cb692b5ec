namespace Game;

/// <summary>Adds and removes coins for callers that hold no item key. The first one stays for the whole run.</summary>
public sealed class CoinManager : DirezizGameModeBehaviour
{
    private static CoinManager? _instance;

    [Serialized]
    public ItemKeyProvider CoinKey;

    static CoinManager() => Runtime.OnReset(() => _instance = null);

    public static CoinManager? Instance => Alive(_instance) ? _instance : null;

    public void AddCoins(int amount) => DefaultPlayerInventory.AddItem(CoinKey, amount);

    public void RemoveCoins(int amount) => DefaultPlayerInventory.RemoveItem(CoinKey, amount);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance is not null)
        {
            DestroyNow(SceneObject);
            return;
        }
        _instance = this;
        if (Transform.Parent is null)
            Scenes.Keep(SceneObject);
    }
}
