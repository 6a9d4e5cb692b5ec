namespace Engine;

/// <summary>Keeps exactly one of several objects active. The index wraps around.</summary>
public sealed class Pages : Component
{
    [Serialized]
    private List<SceneObject> _pages = [];

    /// <summary>The index of the active page.</summary>
    [Serialized]
    private int _open;

    public int Open
    {
        get => _open;
        set
        {
            if (_pages.Count == 0)
                return;
            _open = (value % _pages.Count + _pages.Count) % _pages.Count;
            for (var i = 0; i < _pages.Count; i++)
                if (i != _open && Alive(_pages[i]))
                    _pages[i].SetActive(false);
            if (Alive(_pages[_open]))
                _pages[_open].SetActive(true);
        }
    }

    public void Next() => Open++;

    public void Previous() => Open--;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Open = _open;
    }
}
