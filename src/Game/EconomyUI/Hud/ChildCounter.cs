namespace Game;

/// <summary>Shows how many children an object has, and hides the display while it has none.</summary>
public sealed class ChildCounter : Component, IFrameTick
{
    [Serialized]
    private Transform _parent;

    [Serialized]
    private SceneObject _display;

    [Serialized]
    private Text _text;

    private int _count;

    public void FrameTick()
    {
        if (_count == _parent.ChildCount)
            return;
        _count = _parent.ChildCount;
        _text.Value = _count.ToString();
        _display.SetActive(_count > 0);
    }
}
