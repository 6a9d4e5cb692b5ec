namespace Vantor;

/// <summary>Shows how many of an item the player holds.</summary>
public sealed class DefaultPlayerItemCountTextDisplay : DirezizApplicationBehaviour
{
    [Serialized]
    private ItemKeyProvider _key;

    [Serialized]
    private Text _text;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        Show(0);
        DefaultPlayerInventory.UnregisterChangeEvent(_key, Show);
        DefaultPlayerInventory.RegisterChangeEvent(_key, Show);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        DefaultPlayerInventory.UnregisterChangeEvent(_key, Show);
    }

    /// <summary>Reads the count again: an earlier listener may have changed it.</summary>
    private void Show(int reportedCount) => _text.Value = DefaultPlayerInventory.GetItemCount(_key).ToString();
}
