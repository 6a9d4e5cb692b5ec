namespace Engine;

/// <summary>A player's layers, lowest first. Indexing past the end creates layers.</summary>
public sealed class AnimationLayerList
{
    private readonly AnimationPlayer _player;
    private readonly List<AnimationLayer> _layers = [];

    internal AnimationLayerList(AnimationPlayer player) => _player = player;

    public int Count => _layers.Count;

    public AnimationLayer this[int index]
    {
        get
        {
            while (_layers.Count <= index)
                _layers.Add(new AnimationLayer(_player));
            return _layers[index];
        }
    }

    public List<AnimationLayer>.Enumerator GetEnumerator() => _layers.GetEnumerator();
}
