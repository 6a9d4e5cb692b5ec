/*
 * Draws an arc of multiplier sectors and keeps the button text in step with the handler's current
 * sector. WhenCreated builds both label arrays once from the handler's multipliers, and their
 * indexes match its Sector. FrameTick then reacts to sector changes with text and sound, while
 * Paint reads Sector directly from the handler and does not depend on the tick.
 */
namespace Game;

/// <summary>Paints the multiplier's sectors and lifts the one under the needle.</summary>
public sealed class MultiplierDial : Graphic, IFrameTick
{
    private const float Radius = 164;
    private const float Width = 82;
    private const float HalfSwing = CoinMultiplierRVHandlerState.HalfSwing;

    [Serialized]
    private CoinMultiplierRVHandlerState _handler;

    [Serialized]
    private List<Color> _sectorColors = [];

    /// <summary>Shows the multiplier under the needle.</summary>
    [Serialized]
    private Text _buttonText;

    [Serialized]
    private AudioSource _tickSound;

    private string[] _labels = [];
    private string[] _buttonLabels = [];
    /// <summary>
    /// Matches no array index, so the first tick counts as a change and fills the button text.
    /// </summary>
    private int _sector = -1;

    public void FrameTick()
    {
        if (_sector == _handler.Sector)
            return;
        _sector = _handler.Sector;
        _buttonText.Value = _buttonLabels[_sector];
        _tickSound.Play();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _labels = [.. _handler.Multipliers.Select(factor => $"×{factor}")];
        _buttonLabels = [.. _labels.Select(label => $"Collect {label}")];
    }

    protected override void Paint(UiPaint paint, Vector2 size)
    {
        var (center, hit) = (size / 2, _handler.Sector);
        paint.Arc(
            center + new Vector2(0, 8),
            Radius,
            Width + 18,
            -HalfSwing - 2.5f,
            HalfSwing + 2.5f,
            UiColors.PaperLip
        );
        paint.Arc(center, Radius, Width + 18, -HalfSwing - 2.5f, HalfSwing + 2.5f, UiColors.Ink);
        for (var i = 0; i < _labels.Length; i++)
            if (i != hit)
                PaintSector(paint, center, i, false);
        // Painted last so that the wider, raised sector lies over its neighbours.
        PaintSector(paint, center, hit, true);
    }

    private void PaintSector(UiPaint paint, Vector2 center, int index, bool isHit)
    {
        var span = 2 * HalfSwing / _labels.Length;
        // Sectors split the swing evenly around angle 0: with 5 labels, index 2 runs from -0.2 to
        // 0.2 times HalfSwing.
        var from = span * index - HalfSwing;
        var (radius, width, textSize) = isHit ? (Radius + 7, Width + 14, 56f) : (Radius, Width, 42f);
        if (isHit)
            paint.Arc(center, radius, width + 14, from - 1.6f, from + span + 1.6f, Color.White);
        // Colours repeat when there are more sectors than colours, so the list needs at least one
        // entry.
        paint.Arc(center, radius, width, from + 0.7f, from + span - 0.7f, _sectorColors[index % _sectorColors.Count]);
        // Angle 0 gives the offset (0, -1) times the radius, and the text then shifts left by half
        // its width to centre it.
        var (sin, cos) = MathF.SinCos((from + span / 2) * MathUtil.Deg2Rad);
        var at = center + new Vector2(sin, -cos) * radius - new Vector2(UiFont.Width(_labels[index], textSize) / 2, 0);
        paint.Text(_labels[index], at, textSize, Color.White, 0.03f);
    }
}
