namespace Engine;

/// <summary>Makes copies of templates at its place, and takes the oldest away when there are too many.</summary>
public sealed class TemplateSpawner : Component, IFrameTick
{
    /// <summary>Copied in turn.</summary>
    [Serialized]
    private List<SceneObject> _templates = [];

    /// <summary>Seconds from one copy to the next; 0 for copies only when asked.</summary>
    [Serialized]
    private float _every;

    [Serialized]
    private int _maxCount = 20;

    /// <summary>How far from the middle copies may appear, each way.</summary>
    [Serialized]
    private Vector3 _spread;

    private readonly Queue<SceneObject> _copies = [];
    private int _next;
    private float _waited;

    public void Spawn()
    {
        if (_templates.Count == 0)
            return;
        while (_copies.Count >= Math.Max(1, _maxCount))
            if (_copies.Dequeue() is var oldest && Alive(oldest))
                Destroy(oldest);
        var copy = Instantiate(_templates[_next++ % _templates.Count]);
        copy.Transform.Position = Transform.TransformPoint(_spread * new Vector3(Off(), Off(), Off()));
        copy.Transform.Rotation = Transform.Rotation;
        _copies.Enqueue(copy);

        static float Off() => Rng.Range(-1f, 1f);
    }

    public void FrameTick()
    {
        if (_every <= 0)
            return;
        _waited += Time.Delta;
        if (_waited < _every)
            return;
        _waited -= _every;
        Spawn();
    }
}
