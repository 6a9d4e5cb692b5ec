namespace Engine;

/// <summary>
/// The components that receive one kind of tick. Removal is immediate, even during a run; components added during a run
/// tick from the next run on.
/// </summary>
internal sealed class TickList<T>(int kind, Action<T> call)
    where T : class
{
    private readonly List<T?> _listeners = [];
    private int _emptySlots;
    private bool _running;

    public void Add(Component component)
    {
        if (component is not T listener || component.TickSlots[kind] != 0)
            return;
        _listeners.Add(listener);
        component.TickSlots[kind] = _listeners.Count;
    }

    public void Remove(Component component)
    {
        var slot = component.TickSlots[kind];
        if (slot == 0)
            return;
        component.TickSlots[kind] = 0;
        // Toggling one object many times within a frame must not grow the list.
        if (slot == _listeners.Count && !_running)
        {
            _listeners.RemoveAt(slot - 1);
            return;
        }
        _listeners[slot - 1] = null;
        _emptySlots++;
    }

    public void Run()
    {
        if (_running)
            return;
        Compact();
        _running = true;
        var count = _listeners.Count;
        for (var i = 0; i < count && i < _listeners.Count; i++)
            if (_listeners[i] is { } listener)
                Boundary.Run(listener, call);
        _running = false;
    }

    public void Clear()
    {
        foreach (var listener in _listeners)
            if (listener is Component component)
                component.TickSlots[kind] = 0;
        _listeners.Clear();
        _emptySlots = 0;
        _running = false;
    }

    private void Compact()
    {
        if (_emptySlots == 0)
            return;
        var next = 0;
        for (var i = 0; i < _listeners.Count; i++)
        {
            if (_listeners[i] is not { } listener)
                continue;
            _listeners[next++] = listener;
            ((Component)(object)listener).TickSlots[kind] = next;
        }
        _listeners.RemoveRange(next, _listeners.Count - next);
        _emptySlots = 0;
    }
}
