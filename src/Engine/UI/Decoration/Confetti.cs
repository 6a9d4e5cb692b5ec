namespace Engine;

/// <summary>Confetti that falls over the whole screen for a while.</summary>
public sealed class Confetti : Graphic
{
    private static readonly Color[] Colors =
    [
        Color.Parse("#FFC93C"),
        Color.Parse("#F2574B"),
        Color.Parse("#3FD9C7"),
        Color.Parse("#7E5BE8"),
        Color.Parse("#4C8DF0"),
        Color.Parse("#FFFFFF"),
        Color.Parse("#F06BBB"),
    ];

    [Serialized]
    private int _count = 130;

    [Serialized]
    private float _duration = 2.2f;

    private Piece[] _pieces = [];
    private double _start;

    public Confetti() => RaycastTarget = false;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _start = Time.UnscaledNow;
        _pieces = new Piece[_count];
        foreach (ref var piece in _pieces.AsSpan())
        {
            var color = Colors[Rng.Range(0, Colors.Length)];
            piece = new Piece(
                new Vector2(Rng.Value, -Rng.Range(0f, 0.9f)),
                Rng.Range(9f, 22f),
                Rng.Range(260f, 420f),
                Rng.Range(90f, 360f),
                color
            );
        }
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var time = (float)(Time.UnscaledNow - _start);
        var alpha = Math.Clamp((_duration + 1 - time) / 0.6f, 0, 1);
        if (alpha <= 0)
            return;
        foreach (ref readonly var piece in _pieces.AsSpan())
        {
            var sway = MathF.Sin(time * 2 + piece.Size) * 18;
            var position = new Vector2(
                piece.Start.X * size.X + sway,
                piece.Start.Y * size.Y + piece.Speed * time * 1.6f
            );
            if (position.Y < -30 || position.Y > size.Y + 30)
                continue;
            // Varying the height makes a piece appear to tumble.
            var height = piece.Size * (0.35f + 0.65f * MathF.Abs(MathF.Cos(time * piece.SpinSpeed * MathUtil.Deg2Rad)));
            var box = Rect.Around(position, new Vector2(piece.Size, height));
            paint.Box(box, 3, piece.Color.WithAlpha(alpha));
        }
    }

    private readonly record struct Piece(Vector2 Start, float Size, float Speed, float SpinSpeed, Color Color);
}
