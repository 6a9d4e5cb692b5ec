/*
 * Matches the rocket's visible pieces to the inventory when the application prepares, and again
 * whenever a caller asks, as the launch button does before the flight.
 */
using System.Collections;

namespace Game;

/// <summary>Shows the objects of the pieces that the player owns.</summary>
public sealed class RocketPiecesParent : DirezizApplicationBehaviour
{
    [Serialized]
    private List<Piece> AllPieces = [];

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        UpdatePieces();
    }

    public void UpdatePieces()
    {
        // Pieces are only switched on here; one that is not owned keeps its present state.
        foreach (var piece in AllPieces)
            if (DefaultPlayerInventory.Data.HasItem(piece._itemKey))
                piece._prefab.SetActive(true);
    }

    public IEnumerator DelayedFunc()
    {
        yield return null;
        UpdatePieces();
    }

    public sealed class Piece
    {
        [Serialized]
        public ItemKeyProvider _itemKey;

        [Serialized]
        public SceneObject _prefab;
    }
}
