namespace Tests.Play;

/// <summary>A tracked shape, with its predicted poses over the next decisions.</summary>
internal sealed class Mover
{
    /// <summary>Decisions that the bot looks ahead.</summary>
    public const int Foresight = 14;

    private const int Memory = 400;
    private const int Compared = 4;
    private const float SamePose = 0.01f;
    private const float SimilarPoses = 1.2f;

    private readonly List<(ColliderForm Form, int StillFor)> _history = [];
    private readonly ColliderForm[] _future = new ColliderForm[Foresight + 2];

    public ColliderForm Form => _history[^1].Form;

    public bool HasMoved { get; private set; }

    /// <summary>Decisions since it last moved.</summary>
    public int StillFor => _history[^1].StillFor;

    /// <summary>Distance that the bot keeps from it; 0 for a harmless obstacle.</summary>
    public float Margin { get; init; }

    public bool IsHarmful => Margin > 0;

    /// <summary>A shot: it never repeats its path, and moves far between two decisions.</summary>
    public bool IsShot { get; init; }

    public static float Distance(in ColliderForm form, Vector3 point)
    {
        var local = Vector3.Transform(point - form.Center, Quaternion.Conjugate(form.Rotation));
        return Vector3.Distance(local, Vector3.Clamp(local, -form.Half, form.Half)) - form.Radius;
    }

    public void Watch(in ColliderForm form)
    {
        var isStill = _history.Count > 0 && Difference(form, Form) < SamePose;
        HasMoved |= !isStill && _history.Count > 0;
        _history.Add((form, isStill ? StillFor + 1 : 0));
        if (_history.Count == 2 * Memory)
            _history.RemoveRange(0, Memory);
    }

    /// <summary>Replays what followed the last time it moved like this, or else continues its motion.</summary>
    public void Predict()
    {
        _future[0] = Form;
        if (HasMoved && !IsShot && FindPeriod() is > 0 and var period)
            for (var step = 1; step < _future.Length; step++)
                _future[step] = step <= period ? _history[^(period - step + 1)].Form : _future[step - period];
        else
            Extrapolate();
    }

    /// <summary>The distance from a point during the step that begins so many decisions from now.</summary>
    public float Distance(Vector3 point, int step)
    {
        ref var form = ref _future[step];
        if (!IsShot)
            return Math.Min(Distance(form, point), Distance(_future[step + 1], point));
        var (from, way) = (
            GroundPlane.ToPlane(form.Center - point),
            GroundPlane.ToPlane(_future[step + 1].Center - form.Center)
        );
        var along = Math.Clamp(-Vector2.Dot(from, way) / Math.Max(way.LengthSquared(), 1e-6f), 0, 1);
        return (from + way * along).Length();
    }

    private static float Difference(in ColliderForm a, in ColliderForm b) =>
        Vector3.Distance(a.Center, b.Center)
        + Vector3.Distance(a.Half, b.Half)
        + Math.Min((a.Rotation - b.Rotation).Length(), (a.Rotation + b.Rotation).Length()) * 2 * a.Half.Length();

    private int FindPeriod()
    {
        var (best, least) = (0, SimilarPoses);
        for (var period = 6; period <= Math.Min(_history.Count - Compared, Memory); period++)
        {
            var error = Math.Abs(_history[^(period + 1)].StillFor - StillFor) * 0.4f;
            for (var back = 1; back <= Compared && error < least; back++)
                error += Difference(_history[^back].Form, _history[^(back + period)].Form);
            if (error < least)
                (best, least) = (period, error);
        }
        return best;
    }

    private void Extrapolate()
    {
        var before = _history[^Math.Min(2, _history.Count)].Form;
        var move = Form.Center - before.Center;
        // A jump in position, such as a beam that switches on, is not extrapolated.
        var isJump = move.Length() > 4;
        var turn = IsShot ? Quaternion.Identity : Form.Rotation * Quaternion.Conjugate(before.Rotation);
        for (var step = 1; step < _future.Length; step++)
        {
            var last = _future[step - 1];
            move = Vector3.Transform(move, turn);
            _future[step] = isJump
                ? last
                : last with
                {
                    Center = last.Center + move,
                    Rotation = Quaternion.Normalize(turn * last.Rotation),
                    Half = Vector3.Max(last.Half + Form.Half - before.Half, Vector3.Zero),
                };
        }
    }
}
