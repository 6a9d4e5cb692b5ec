/*
 * Turns a list of points into one rounded bar per pair of neighbors, with width and color blended
 * from start to end. AddParts and Bounds both read the points through WorldPosition, so they agree
 * on whether the points are local or in world space. Widths are scaled by the multiplier at the
 * time of use, so changes show at the next call without any rebuilding.
 */
namespace Engine;

/// <summary>A line through points, drawn as rounded bars.</summary>
public sealed class LineRenderer : Renderer
{
    [Serialized]
    private List<Vector3> _positions = [];

    [Serialized]
    private float _startWidth = 0.1f;

    [Serialized]
    private float _endWidth = 0.1f;

    [Serialized]
    private float _widthMultiplier = 1;

    /// <summary>The color at the first point.</summary>
    [Serialized]
    private Color _startColor = Color.White;

    /// <summary>The color at the last point.</summary>
    [Serialized]
    private Color _endColor = Color.White;

    /// <summary>Emission in the line's own color; a glowing line casts no shadow.</summary>
    [Serialized]
    private float _glow;

    /// <summary>Joins the last point to the first.</summary>
    [Serialized]
    private bool _loops;

    /// <summary>Whether the points are in world space instead of local space.</summary>
    [Serialized]
    private bool _useWorldSpace = true;

    public float WidthMultiplier
    {
        get => _widthMultiplier;
        set => _widthMultiplier = value;
    }

    /// <summary>Resizing keeps the existing points and pads with zero vectors.</summary>
    public int PositionCount
    {
        get => _positions.Count;
        set
        {
            if (value < _positions.Count)
                _positions.RemoveRange(value, _positions.Count - value);
            while (_positions.Count < value)
                _positions.Add(Vector3.Zero);
        }
    }

    public override Bounds Bounds
    {
        get
        {
            // Without points, the loop below would leave the minimum above the maximum.
            if (_positions.Count == 0)
                return new Bounds(Transform.Position, Vector3.Zero);
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            for (var i = 0; i < _positions.Count; i++)
                (min, max) = (Vector3.Min(min, WorldPosition(i)), Vector3.Max(max, WorldPosition(i)));
            // Half the larger width pads each axis, because the points mark the middle of the
            // bars.
            var width = new Vector3(Math.Max(_startWidth, _endWidth) * _widthMultiplier / 2);
            return Bounds.FromMinMax(min - width, max + width);
        }
    }

    public Vector3 GetPosition(int index) => _positions[index];

    public void SetPositions(ReadOnlySpan<Vector3> positions)
    {
        _positions.Clear();
        _positions.AddRange(positions);
    }

    internal override void AddParts(PartList parts)
    {
        // Four points give 3 bars, or 4 when looped. Two points never loop, as the closing bar
        // would cover the first one. An empty list gives -1, which skips the loop.
        var bars = _loops && _positions.Count > 2 ? _positions.Count : _positions.Count - 1;
        for (var i = 0; i < bars; i++)
        {
            // Sampled at the bar's middle: two bars use 0.25 and 0.75, so neither shows the exact
            // start or end color.
            var t = (i + 0.5f) / bars;
            var width = MathUtil.Lerp(_startWidth, _endWidth, t) * _widthMultiplier;
            var (from, to) = (WorldPosition(i), WorldPosition((i + 1) % _positions.Count));
            var segment = to - from;
            // A zero segment has no direction to look along. This check must precede parts.Add, or
            // a skipped bar would leave an unset part in the list.
            if (width < 0.001f || segment == Vector3.Zero)
                continue;
            ref var part = ref parts.Add();
            // The extra half width puts a quarter at each end, so bars overlap at bends: width 0.1
            // over length 1 gives 1.05.
            var size = new Vector3(width, width, segment.Length() + width / 2);
            part.SetPose((from + to) / 2, MathUtil.LookRotation(segment), size, width * 0.3f);
            part.Paint(DrawnMaterial, Color.Lerp(_startColor, _endColor, t), _glow);
            part.CastsShadow = CastsShadow && _glow <= 0;
        }
    }

    private Vector3 WorldPosition(int index) =>
        _useWorldSpace ? _positions[index] : Transform.TransformPoint(_positions[index]);
}
