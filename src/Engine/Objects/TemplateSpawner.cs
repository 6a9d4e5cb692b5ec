namespace Engine;

/// <summary>Spawns templates at its position, and destroys the oldest copy when there are too many.</summary>
public sealed class TemplateSpawner : Component, IFrameTick
{
    /// <summary>Spawned in round-robin order.</summary>
    [Serialized]
    private List<SceneObject> _templates = [];

    /// <summary>Seconds between spawns; 0 spawns only on request.</summary>
    [Serialized]
    private float _every;

    [Serialized]
    private int _maxCount = 20;

    /// <summary>The maximum random offset from the center along each axis.</summary>
    [Serialized]
    private Vector3 _spread;

    private readonly Queue<SceneObject> _copies = [];
    private int _next;
    private float _elapsed;

    public void Spawn()
    {
        if (_templates.Count == 0)
            return;
        while (_copies.Count >= Math.Max(1, _maxCount))
            if (_copies.Dequeue() is var oldest && Alive(oldest))
                Destroy(oldest);
        var copy = Instantiate(_templates[_next++ % _templates.Count]);
        copy.Transform.Position = Transform.TransformPoint(
            _spread * new Vector3(RandomOffset(), RandomOffset(), RandomOffset())
        );
        copy.Transform.Rotation = Transform.Rotation;
        _copies.Enqueue(copy);

        static float RandomOffset() => Rng.Range(-1f, 1f);
    }

    public void FrameTick()
    {
        if (_every <= 0)
            return;
        _elapsed += Time.Delta;
        if (_elapsed < _every)
            return;
        _elapsed -= _every;
        Spawn();
    }
}
