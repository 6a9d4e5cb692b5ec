namespace Engine;

/// <summary>Draws lines from its object to a possibly moving target.</summary>
public sealed class Beam : Component, IAfterFrameTick
{
    [Serialized]
    private List<LineRenderer> _lines = [];

    /// <summary>Kept at the far end, for sparks.</summary>
    [Serialized]
    private Transform? _impact;

    /// <summary>Meters that the beam reaches straight ahead while it has no target.</summary>
    [Serialized]
    private float _length = 5;

    /// <summary>Fraction by which the width pulses.</summary>
    [Serialized]
    private float _flicker = 0.3f;

    [field: Serialized]
    public Transform? Target { get; set; }

    void IAfterFrameTick.AfterFrameTick() => Redraw();

    /// <summary>Updates the lines immediately, for a beam that was just positioned.</summary>
    public void Redraw()
    {
        var end = Alive(Target) ? Target.Position : Transform.Position + Transform.Forward * _length;
        foreach (var line in _lines)
        {
            line.SetPositions([Transform.Position, end]);
            line.WidthMultiplier = 1 + _flicker * (float)Math.Sin(Time.Now * 70);
        }
        if (_impact is not null)
            _impact.Position = end;
    }
}
