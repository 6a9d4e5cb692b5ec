namespace Game;

/// <summary>Removes the lock from the fourth slot once its item is owned.</summary>
public sealed class RQFourthSlotVisualHandler : DirezizGameModeBehaviour
{
    [Serialized]
    private ItemKeyProvider ItemKey;

    [Serialized]
    private SceneObject _lockedVisual;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        UnlockIfOwned("", 0);
        DefaultPlayerInventory.onItemAdded += UnlockIfOwned;
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        DefaultPlayerInventory.onItemAdded -= UnlockIfOwned;
    }

    private void UnlockIfOwned(string key, int amount)
    {
        if (DefaultPlayerInventory.Data.HasItem(ItemKey))
            _lockedVisual.SetActive(false);
    }
}
