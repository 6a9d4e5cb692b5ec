namespace Tests;

/// <summary>A thing that moves by itself, with an idea of where it will be in a moment.</summary>
internal sealed class Mover
{
    private readonly Transform _transform;
    private readonly Swing[] _swings = new Swing[6];
    private Vector3 _place;
    private Vector3 _size;
    private Quaternion _turn;
    private float _spin;

    public Mover(Collider collider)
    {
        (Collider, IsHarmfulMover, _transform) = (collider, Bot.IsHarmful(collider), collider.Transform);
        Look();
        for (var i = 0; i < 3; i++)
            (_swings[i], _swings[i + 3]) = (new Swing(_place[i]), new Swing(_size[i]));
    }

    public Collider Collider { get; }

    public bool IsHarmfulMover { get; }

    public void Watch(float seconds)
    {
        var turn = _turn;
        Look();
        for (var i = 0; i < 3; i++)
        {
            _swings[i].Watch(_place[i], seconds);
            _swings[i + 3].Watch(_size[i], seconds);
        }
        _spin = MathUtil.DeltaAngle(0, MathUtil.ToEuler(_turn * Quaternion.Conjugate(turn)).Y) / seconds;
    }

    /// <summary>How far a point will be from it after so many seconds.</summary>
    public float Distance(Vector3 point, float seconds)
    {
        var away = point - new Vector3(_swings[0].In(seconds), _swings[1].In(seconds), _swings[2].In(seconds));
        var size = new Vector3(_swings[3].In(seconds), _swings[4].In(seconds), _swings[5].In(seconds));
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, _spin * seconds * MathUtil.Deg2Rad) * _turn;
        var local = Vector3.Transform(away, Quaternion.Conjugate(turn));
        // The collider can be asked only where it is now, so the point is brought there and the answer back.
        var stretch = MathUtil.Divide(size, _size);
        var now = _place + Vector3.Transform(MathUtil.Divide(local, stretch), _turn);
        var closest = Vector3.Transform(Collider.ClosestPoint(now) - _place, Quaternion.Conjugate(_turn));
        return Vector3.Distance(local, closest * stretch);
    }

    private void Look() => (_place, _size, _turn) = (_transform.Position, _transform.LossyScale, _transform.Rotation);
}
