namespace Engine;

/// <summary>A rectangle of cells, both ends included; empty when a minimum exceeds its maximum.</summary>
internal readonly record struct CellRange(int MinX, int MinZ, int MaxX, int MaxZ)
{
    public CellRange Intersect(CellRange other) =>
        new(
            Math.Max(MinX, other.MinX),
            Math.Max(MinZ, other.MinZ),
            Math.Min(MaxX, other.MaxX),
            Math.Min(MaxZ, other.MaxZ)
        );
}
