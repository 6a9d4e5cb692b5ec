/*
 * On each contact, every poolable object inside the volume gets a square of copies, until the
 * shared count reaches the limit.
 */
namespace Drevno;

/// <summary>Lines the clones up in a square ahead of their originals, and destroys the gate at the limit.</summary>
public sealed class T_OrderedEncapsluatedClone : VolumeCloneResponse
{
    private bool IsUsedUp => currentClonedAmount >= maxCloneAmount;

    public override void OnResponse(Collider interaction)
    {
        foreach (var item in Overlap())
            if (CanCloneInside(item, out var poolable))
                CloneSquare(poolable, item.Bounds.Size, interaction.Transform.Rotation);
        if (IsUsedUp)
            Destroy(SceneObject);
    }

    private void CloneSquare(IPoolableObject original, Vector3 cellSize, Quaternion rotation)
    {
        // Rounds to the nearest full square: a cloneAmount of 10 gives side 3 and 9 copies, while
        // 2 gives a single copy.
        var side = (int)MathF.Round(MathF.Sqrt(cloneAmount));
        for (var cell = 0; cell < side * side && !IsUsedUp; cell++)
        {
            var (row, column) = Math.DivRem(cell, side);
            // An empty pool leaves the cell vacant and uncounted. Columns are centered: with side
            // 3 they lie at -1, 0 and 1 cell widths.
            if (TakeClone(original) is { } clone)
                clone.Position += Vector3.Transform(
                    cellSize * new Vector3(column - side / 2f + 0.5f, 0, row),
                    rotation
                );
        }
    }
}
