namespace Game;

/// <summary>Pulses a color of shared materials, and restores it when destroyed.</summary>
public sealed class MaterialPulsingBehaviour : Component, IFrameTick
{
    [Serialized]
    private List<Material> _materials = [];

    /// <summary>Its duration is half a pulse.</summary>
    [Serialized]
    private UpdateTimer _timer = new();

    /// <summary>The intensity at the timer's start and at its end.</summary>
    [Serialized]
    private Vector2 _range;

    [Serialized]
    private string _materialProperty = Material.EmissionColorName;

    /// <summary>Multiplied by the intensity.</summary>
    [Serialized]
    private Color _color;

    private readonly List<Color> _defaultColors = [];

    public void FrameTick()
    {
        _timer.Update();
        if (_timer.IsFinished)
            _timer.ResetAndBegin(isBackward: _timer.IsForward);
        var intensity = MathUtil.Lerp(_range.X, _range.Y, _timer.Duration > 0 ? _timer.Percentage : 1);
        var color = new Color(_color.R * intensity, _color.G * intensity, _color.B * intensity, _color.A * intensity);
        foreach (var material in _materials)
            material.SetColor(_materialProperty, color);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _timer.ResetAndBegin(isBackward: false);
        foreach (var material in _materials)
            _defaultColors.Add(material.GetColor(_materialProperty));
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        for (var i = 0; i < _defaultColors.Count; i++)
            _materials[i].SetColor(_materialProperty, _defaultColors[i]);
    }
}
