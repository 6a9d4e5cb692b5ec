namespace Engine;

/// <summary>The rounded parts of a picture, in memory that is kept from frame to frame.</summary>
internal sealed class PartList
{
    private readonly Comparison<Part> _farFirst;
    private Part[] _parts = new Part[1024];
    private Vector3 _ahead;

    public PartList() => _farFirst = (a, b) => Vector3.Dot(b.Center, _ahead).CompareTo(Vector3.Dot(a.Center, _ahead));

    public int Count { get; private set; }

    public ReadOnlySpan<Part> Parts => _parts.AsSpan(0, Count);

    /// <summary>Room for one more part; the caller fills all of it.</summary>
    public ref Part Add()
    {
        if (Count == _parts.Length)
            Array.Resize(ref _parts, Count * 2);
        return ref _parts[Count++];
    }

    public void Clear() => Count = 0;

    /// <summary>Orders the parts so that those farthest along a direction come first.</summary>
    public void SortFarFirst(Vector3 direction)
    {
        _ahead = direction;
        _parts.AsSpan(0, Count).Sort(_farFirst);
    }
}
