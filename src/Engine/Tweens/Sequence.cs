namespace Engine;

/// <summary>Tweens and delays that run in sequence or in parallel, as one tween.</summary>
public sealed class Sequence : Tween
{
    private const double BeforeStart = -1;

    private readonly List<(double Start, Tween Tween)> _children = [];
    private double _length;
    private double _latestStart;
    private double _lastTime = BeforeStart;

    internal Sequence(EngineObject? target)
        : base(target, 0) => Ease(Engine.Ease.Linear);

    public override float Duration => (float)_length;

    /// <summary>Adds a tween at the end of the sequence.</summary>
    public Sequence Append(Tween tween) => Add(_length, tween);

    /// <summary>Adds a tween that starts together with the last one added.</summary>
    public Sequence Join(Tween tween) => Add(_latestStart, tween);

    public Sequence Wait(float seconds)
    {
        _latestStart = _length;
        _length += Math.Max(0, seconds);
        return this;
    }

    protected override void Begin() { }

    protected override void Show(float progress) => Play(progress < 1 ? progress * _length : _length);

    private protected override void EndRun(bool wasBackward)
    {
        Play(wasBackward ? 0 : _length);
        if (!IsRunning)
            return;
        if (!IsYoyo)
            RewindChildren();
        if (wasBackward)
            _lastTime = BeforeStart;
    }

    internal override void StopOn(EngineObject target)
    {
        base.StopOn(target);
        foreach (var (_, tween) in _children)
            tween.StopOn(target);
    }

    internal override void Rewind()
    {
        Elapsed = 0;
        RewindChildren();
    }

    private void RewindChildren()
    {
        for (var i = _children.Count - 1; i >= 0; i--)
            _children[i].Tween.Rewind();
        _lastTime = BeforeStart;
    }

    private Sequence Add(double at, Tween tween)
    {
        Tweens.Release(tween);
        _children.Add((at, tween));
        _latestStart = at;
        _length = Math.Max(_length, at + tween.TotalDuration);
        return this;
    }

    private void Play(double time)
    {
        // A child's callback may complete the sequence, which ends this pass.
        var from = _lastTime;
        _lastTime = time;
        if (time < from)
        {
            for (var i = _children.Count - 1; i >= 0 && _lastTime == time; i--)
                if (_children[i] is var (start, tween) && from > start && time < start + tween.TotalDuration)
                    tween.MoveTo(Math.Max(0, time - start));
            return;
        }
        // A child that is ahead has completed itself, and waits for the sequence to catch up.
        for (var i = 0; i < _children.Count && _lastTime == time; i++)
            if (_children[i] is var (start, tween) && time >= start && from < start + tween.TotalDuration)
                if (tween.Elapsed <= time - start)
                    tween.MoveTo(time - start);
    }
}
