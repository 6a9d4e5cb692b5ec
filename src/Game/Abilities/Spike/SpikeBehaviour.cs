namespace Game;

/// <summary>
/// A pooled emitter that spawns a row of fissures, all at once or one by one, and then returns to its pool.
/// </summary>
public sealed class SpikeBehaviour : DirezizGameModeBehaviour, IFrameTick, ISceneObjectPoolReturnedListener
{
    private const float FissureSeconds = 2;
    private const float NoiseScale = 0.01f;

    [Serialized]
    private GOPoolMember _member;

    /// <summary>One more than the number of fissures.</summary>
    [Serialized]
    public int Number = 10;

    /// <summary>Meters between two fissures.</summary>
    [Serialized]
    public float Frequency = 1;

    /// <summary>Give each fissure the emitter's forward direction without its roll.</summary>
    [Serialized]
    public bool Normal;

    /// <summary>The fissure template.</summary>
    [Serialized]
    public SceneObject? FXSpawn;

    /// <summary>Fissures are armed, for two seconds, only when this is above 0.</summary>
    [Serialized]
    public float LifeTime;

    /// <summary>Seconds between two fissures; with 0 the whole row appears at once.</summary>
    [Serialized]
    public float TimeSpawn;

    /// <summary>Lay the row along the emitter's forward direction instead of <see cref="Direction"/>.</summary>
    [Serialized]
    public bool UseObjectForward = true;

    [Serialized]
    public Vector3 Direction = Vector3.UnitZ;

    /// <summary>Sideways jitter of a timed row along each world axis, in percent of the distance.</summary>
    [Serialized]
    public Vector3 Noise;

    private bool _isEmitting;
    private double _lastSpawnTime;
    private int _counter;

    public IMainBehaviour? CurrentAbilityUser { get; set; }

    public IMainBehaviour? Applier { get; set; }

    public float Damage { get; set; }

    public GenericKey? AttributeKey { get; set; }

    void IFrameTick.FrameTick()
    {
        if (!_isEmitting)
            return;
        if (_counter >= Number - 1)
            _member.ReturnPool();
        else if (Time.Now > _lastSpawnTime + TimeSpawn)
            SpawnNext(NoiseScale * Transform.Right * new Vector3(Jitter(Noise.X), Jitter(Noise.Y), Jitter(Noise.Z)));
    }

    void ISceneObjectPoolReturnedListener.OnReturnedToSceneObjectPool() => _isEmitting = false;

    public void Begin()
    {
        (_counter, _lastSpawnTime, _isEmitting) = (0, Time.Now, TimeSpawn > 0);
        if (_isEmitting)
            return;
        while (_counter < Number - 1)
            Log.Info("Spawned " + SpawnNext(Vector3.Zero), this);
        _member.ReturnPool();
    }

    public void Spawn(Vector3 position)
    {
        if (FXSpawn is null)
            return;
        var rotation = Normal ? MathUtil.LookRotation(Transform.Forward) : Transform.Rotation;
        if (
            GOPool?.Retrieve(FXSpawn, position, rotation)?.GetComponent<SpikeFissure>() is not { } fissure
            || LifeTime <= 0
        )
            return;
        (fissure.LifeTime, fissure.Owner, fissure.Applier) = (FissureSeconds, CurrentAbilityUser, Applier);
        fissure.Begin();
    }

    private static float Jitter(float range) => Rng.Range(-range, range);

    private Vector3 SpawnNext(Vector3 jitter)
    {
        if (UseObjectForward)
            Direction = Transform.Forward + jitter;
        var position = Transform.Position + Direction * (Frequency * _counter);
        Spawn(position);
        (_counter, _lastSpawnTime) = (_counter + 1, Time.Now);
        return position;
    }
}
