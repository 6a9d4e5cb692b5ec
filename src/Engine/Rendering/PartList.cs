namespace Engine;

/// <summary>A frame's rounded boxes, in a buffer that is reused across frames.</summary>
internal sealed class PartList
{
    private readonly Comparison<Part> _farFirst;
    private Part[] _parts = new Part[1024];
    private Vector3 _sortDirection;

    public PartList() =>
        _farFirst = (a, b) => Vector3.Dot(b.Center, _sortDirection).CompareTo(Vector3.Dot(a.Center, _sortDirection));

    public int Count { get; private set; }

    public ReadOnlySpan<Part> Parts => _parts.AsSpan(0, Count);

    /// <summary>Appends an uninitialized part; the caller must set all of its fields.</summary>
    public ref Part Add()
    {
        if (Count == _parts.Length)
            Array.Resize(ref _parts, Count * 2);
        return ref _parts[Count++];
    }

    public void Clear() => Count = 0;

    /// <summary>Sorts the parts back to front along a direction.</summary>
    public void SortFarFirst(Vector3 direction)
    {
        _sortDirection = direction;
        _parts.AsSpan(0, Count).Sort(_farFirst);
    }
}
