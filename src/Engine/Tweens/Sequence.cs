namespace Engine;

/// <summary>Tweens, pauses and calls one after another, or side by side, run as one.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(float Start, Tween Tween)> _parts = [];
    private readonly List<(float At, Action Call)> _calls = [];
    private float _length;
    private float _latestStart;
    private float _shown = -1;

    internal Sequence(EngineObject? target)
        : base(target, 0) => Ease(Engine.Ease.Linear);

    public override float Duration => _length;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(_length, tween);

    /// <summary>Together with the latest one.</summary>
    public Sequence Join(Tween tween) => Insert(_latestStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        Tweens.Release(tween);
        _parts.Add((at, tween));
        _latestStart = at;
        _length = Math.Max(_length, at + tween.TotalDuration);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        _latestStart = _length;
        _length += Math.Max(0, seconds);
        return this;
    }

    public Sequence Call(Action call)
    {
        _calls.Add((_length, call));
        return this;
    }

    protected override void Begin() { }

    protected override void Show(float share)
    {
        var time = share * _length;
        if (time < _shown && !IsYoyo)
            _shown = -1;
        var isForward = time >= _shown;
        foreach (var (start, tween) in _parts)
        {
            if (time < start || (isForward && _shown >= start + tween.TotalDuration))
                continue;
            tween.IsRunning = true;
            tween.MoveTo(time - start);
        }
        if (isForward)
            foreach (var (at, call) in _calls)
                if (at > _shown && at <= time)
                    call();
        _shown = time;
    }
}
