namespace Engine;

/// <summary>
/// An allocation-free handler list with C# event semantics: handlers run in subscription order, duplicates run twice,
/// removal takes the last equal handler, and enumeration sees a snapshot. Raise it with <c>list.Raise(...)</c>;
/// enumerate handlers that return a value with <c>foreach</c>.
/// </summary>
public sealed class CallbackList<T>
    where T : Delegate
{
    [ThreadStatic]
    private static Stack<Block>? _pool;

    private Block? _block;

    public int Count { get; private set; }

    /// <summary>The handler if there is exactly one. Most lists hold no more, and raise without reading the block.</summary>
    internal T? Only { get; private set; }

    public void Add(T? handler)
    {
        if (handler is null)
            return;
        var block = WritableBlock();
        if (block.Count == block.Items.Length)
            Array.Resize(ref block.Items, block.Count * 2);
        block.Items[block.Count++] = handler;
        Summarize(block);
    }

    public void Remove(T? handler)
    {
        if (handler is null || _block is null)
            return;
        for (var i = _block.Count - 1; i >= 0; i--)
        {
            if (!_block.Items[i]!.Equals(handler))
                continue;
            var block = WritableBlock();
            block.Count--;
            Array.Copy(block.Items, i + 1, block.Items, i, block.Count - i);
            block.Items[block.Count] = null;
            Summarize(block);
            return;
        }
    }

    public void Clear()
    {
        if (Count == 0)
            return;
        var block = WritableBlock();
        Array.Clear(block.Items, 0, block.Count);
        block.Count = 0;
        Summarize(block);
    }

    public Enumerator GetEnumerator() => new(this);

    private void Summarize(Block block) => (Count, Only) = (block.Count, block.Count == 1 ? block.Items[0] : null);

    /// <summary>The block to modify; copied first if it is being enumerated.</summary>
    private Block WritableBlock()
    {
        if (_block is { EnumeratorCount: 0 })
            return _block;
        var block = (_pool ??= new()).TryPop(out var pooled) ? pooled : new Block();
        if (_block is not null)
        {
            if (block.Items.Length < _block.Count)
                block.Items = new T?[_block.Items.Length];
            Array.Copy(_block.Items, block.Items, _block.Count);
            block.Count = _block.Count;
        }
        return _block = block;
    }

    /// <summary>Keeps the current handlers unchanged until <see cref="Release"/>. The list must not be empty.</summary>
    internal Block Hold()
    {
        _block!.EnumeratorCount++;
        return _block;
    }

    internal void Release(Block block)
    {
        if (--block.EnumeratorCount > 0 || block == _block)
            return;
        Array.Clear(block.Items, 0, block.Count);
        block.Count = 0;
        (_pool ??= new()).Push(block);
    }

    public struct Enumerator : IDisposable
    {
        private readonly CallbackList<T> _list;
        private readonly Block? _block;
        private int _next;

        /// <summary>A single handler is captured immediately, so later changes to the list can't affect it.</summary>
        internal Enumerator(CallbackList<T> list)
        {
            _list = list;
            if (list.Only is { } only)
            {
                (Current, _next) = (only, -1);
            }
            else if (list.Count > 0)
            {
                _block = list.Hold();
            }
        }

        public T Current { get; private set; }

        public bool MoveNext()
        {
            if (_block is null)
                return _next++ < 0;
            if (_next >= _block.Count)
                return false;
            Current = _block.Items[_next++]!;
            return true;
        }

        public readonly void Dispose()
        {
            if (_block is not null)
                _list.Release(_block);
        }
    }

    internal sealed class Block
    {
        public T?[] Items = new T?[4];
        public int Count;
        public int EnumeratorCount;

        public ReadOnlySpan<T?> Handlers => new(Items, 0, Count);
    }
}
