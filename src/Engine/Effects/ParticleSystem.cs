using System.Buffers;

namespace Engine;

/// <summary>Emits small rounded particles that shrink and disappear. It also simulates without a window.</summary>
public sealed class ParticleSystem : Renderer, IAfterFrameTick
{
    private const int MaxParticles = 4096;

    /// <summary>Particles per second while playing.</summary>
    [Serialized]
    private float _rate = 10;

    /// <summary>Particles emitted at once when playback starts.</summary>
    [Serialized]
    private int _burst;

    /// <summary>A particle's lifetime in seconds.</summary>
    [Serialized]
    private float _lifetime = 1;

    /// <summary>The emission duration in seconds.</summary>
    [Serialized]
    private float _duration = 1;

    /// <summary>Keeps emitting after the duration has elapsed.</summary>
    [Serialized]
    private bool _loops = true;

    /// <summary>Starts playing whenever it is enabled.</summary>
    [Serialized]
    private bool _playsOnEnable = true;

    /// <summary>Uses unscaled time, so it keeps playing while the game is paused.</summary>
    [Serialized]
    private bool _unscaled;

    /// <summary>A particle's width in meters at the start of its life.</summary>
    [Serialized]
    private float _size = 0.1f;

    /// <summary>A particle's color at the start of its life.</summary>
    [Serialized]
    private Color _color = Color.White;

    /// <summary>A particle's color at the end of its life; with zero alpha it keeps its start color.</summary>
    [Serialized]
    private Color _endColor = Color.Clear;

    /// <summary>Emission in the particles' own color; glowing particles cast no shadow.</summary>
    [Serialized]
    private float _glow;

    /// <summary>Initial outward speed in meters per second.</summary>
    [Serialized]
    private float _speed = 0.4f;

    /// <summary>Initial speed along the object's +Z axis, in meters per second.</summary>
    [Serialized]
    private float _forward;

    /// <summary>Upward acceleration in meters per second squared; negative for falling particles.</summary>
    [Serialized]
    private float _lift = 0.5f;

    /// <summary>The radius of the sphere in which particles spawn.</summary>
    [Serialized]
    private float _radius = 0.35f;

    /// <summary>Simulates in local space, so that particles move with the object.</summary>
    [Serialized]
    private bool _local;

    /// <summary>Spreads new particles along the distance moved since the last frame, so that a fast trail has no gaps.</summary>
    [Serialized]
    private bool _fillsPath;

    private readonly CallbackList<Action<ParticleSystem>> _stopped = new();
    private Particle[] _particles = [];
    private float _accumulator;
    private Vector3? _previousPosition;
    private bool _running;
    private bool _isBurstPending;

    /// <summary>Raised when emission has ended and the last particle has died.</summary>
    public event Action<ParticleSystem>? Stopped
    {
        add => _stopped.Add(value);
        remove => _stopped.Remove(value);
    }

    /// <summary>Whether it is emitting or still has live particles.</summary>
    public bool IsPlaying => _running;

    public bool IsEmitting { get; private set; }

    public int Count { get; private set; }

    /// <summary>Seconds since playback or the current loop started.</summary>
    public float Time { get; private set; }

    public float Duration
    {
        get => _duration;
        set => _duration = value;
    }

    public float Rate
    {
        get => _rate;
        set => _rate = value;
    }

    public float Lifetime
    {
        get => _lifetime;
        set => _lifetime = value;
    }

    public float Size
    {
        get => _size;
        set => _size = value;
    }

    public Color Color
    {
        get => _color;
        set => _color = value;
    }

    /// <summary>Meters per second squared downward; negative for particles that rise.</summary>
    public float Gravity
    {
        get => -_lift;
        set => _lift = -value;
    }

    public bool Loops
    {
        get => _loops;
        set => _loops = value;
    }

    public override Bounds Bounds
    {
        get
        {
            if (Count == 0)
                return new Bounds(Transform.Position, Vector3.Zero);
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (ref readonly var particle in _particles.AsSpan(0, Count))
                (min, max) = (Vector3.Min(min, particle.Position), Vector3.Max(max, particle.Position));
            var box = Bounds.FromMinMax(min - new Vector3(_size / 2), max + new Vector3(_size / 2));
            return _local ? box.Transformed(Transform) : box;
        }
    }

    /// <summary>Starts emitting; does nothing if already emitting.</summary>
    public void Play(bool withChildren = true)
    {
        if (!IsEmitting)
            Begin();
        if (withChildren)
            ForEachBelow(static system => system.Play(withChildren: false));
    }

    /// <summary>Stops emitting; live particles and a burst that is due remain unless they are cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        IsEmitting = false;
        if (clear)
        {
            Clear();
            End();
        }
        if (withChildren && clear)
            ForEachBelow(static system => system.Stop(withChildren: false, clear: true));
        else if (withChildren)
            ForEachBelow(static system => system.Stop(withChildren: false));
    }

    public void Clear() => (Count, _isBurstPending) = (0, false);

    /// <summary>Emits particles immediately, even when not playing.</summary>
    public void Emit(int count)
    {
        for (var i = 0; i < count; i++)
            Spawn(0);
        _running |= count > 0;
    }

    void IAfterFrameTick.AfterFrameTick()
    {
        if (_running)
            Advance(_unscaled ? Engine.Time.UnscaledDelta : Engine.Time.Delta);
    }

    internal override void AddParts(PartList parts)
    {
        var rotation = _local ? Transform.Rotation : Quaternion.Identity;
        foreach (ref readonly var particle in _particles.AsSpan(0, Count))
        {
            var age = particle.Age / _lifetime;
            var size = _size * particle.Scale * (1 - age * age);
            var color = _endColor.A > 0 ? Color.Lerp(_color, _endColor, age) : _color;
            ref var part = ref parts.Add();
            part.SetPose(
                _local ? Transform.TransformPoint(particle.Position) : particle.Position,
                rotation,
                new Vector3(size),
                size * 0.3f
            );
            part.Paint(DrawnMaterial, color, _glow);
            part.CastsShadow = CastsShadow && _glow <= 0;
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (_playsOnEnable)
            Begin();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        IsEmitting = _running = false;
        Clear();
        SwapBuffer([]);
    }

    /// <summary>The burst waits for the end of the frame, because a pooled effect is positioned only after it has begun.</summary>
    private void Begin()
    {
        IsEmitting = _running = _isBurstPending = true;
        (Time, _accumulator, _previousPosition) = (0, 0, null);
    }

    /// <summary>Collects the systems first, since a stopped handler may reparent them.</summary>
    private void ForEachBelow(Action<ParticleSystem> action)
    {
        var found = LifeCycle.Rent();
        SceneObject.GetComponentsInChildren(found, includeInactive: true);
        foreach (var component in found)
            if (component is ParticleSystem system && system.SceneObject != SceneObject)
                action(system);
        LifeCycle.Release(found);
    }

    private void Advance(float seconds)
    {
        if (_isBurstPending)
            Emit(Math.Min(_burst, MaxParticles));
        _isBurstPending = false;
        Move(seconds);
        if (IsEmitting)
        {
            var emitSeconds = _loops ? seconds : Math.Clamp(_duration - Time, 0, seconds);
            _accumulator = Math.Min(_accumulator + emitSeconds * _rate, MaxParticles);
            var travel = _fillsPath && !_local ? MeasureTravel() : Vector3.Zero;
            while (_accumulator >= 1)
            {
                _accumulator--;
                var age = _accumulator / _rate;
                Spawn(age, seconds > 0 ? -travel * (age / seconds) : Vector3.Zero);
            }
            Time += seconds;
            if (!_loops)
                IsEmitting = Time < _duration;
            else if (_duration > 0)
                Time %= _duration;
        }
        if (!IsEmitting && Count == 0)
            End();
    }

    private Vector3 MeasureTravel()
    {
        var position = Transform.Position;
        var travel = position - (_previousPosition ?? position);
        _previousPosition = position;
        return travel;
    }

    private void Move(float seconds)
    {
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= _lifetime)
            {
                particle = _particles[--Count];
                i--;
                continue;
            }
            particle.Velocity.Y += _lift * seconds;
            particle.Position += particle.Velocity * seconds;
        }
    }

    /// <summary>
    /// Spawns a particle with an initial age, so that particles spawned in the same frame don't clump.
    /// </summary>
    private void Spawn(float age, Vector3 offset = default)
    {
        if (age >= _lifetime || Count == MaxParticles)
            return;
        if (Count == _particles.Length)
            SwapBuffer(ArrayPool<Particle>.Shared.Rent(Math.Max(16, Count * 2)));
        var direction = Rng.InsideSphere();
        var velocity = MathUtil.Normalized(direction) * _speed + new Vector3(0, 0, _forward);
        var position = direction * _radius;
        if (!_local)
        {
            position = Transform.TransformPoint(position);
            velocity = Transform.TransformDirection(velocity);
        }
        _particles[Count++] = new Particle
        {
            Position = position + offset + velocity * age,
            Velocity = velocity,
            Age = age,
            Scale = Rng.Range(0.6f, 1f),
        };
    }

    /// <summary>Moves the particles to another buffer and returns the old one to the pool that all systems share.</summary>
    private void SwapBuffer(Particle[] buffer)
    {
        _particles.AsSpan(0, Count).CopyTo(buffer);
        if (_particles.Length > 0)
            ArrayPool<Particle>.Shared.Return(_particles);
        _particles = buffer;
    }

    private void End()
    {
        if (!_running)
            return;
        _running = false;
        _stopped.Raise(this);
    }

    private struct Particle
    {
        public Vector3 Position;
        public Vector3 Velocity;
        public float Age;
        public float Scale;
    }
}
