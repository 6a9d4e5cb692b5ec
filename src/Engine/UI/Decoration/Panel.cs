namespace Engine;

/// <summary>A panel background: raised with a white rim, inset, or a dark backdrop for counters.</summary>
public sealed class Panel : Graphic
{
    private const float Lip = 10;

    [Serialized]
    private PanelLook _look;

    /// <summary>The corner radius; negative for the look's default.</summary>
    [Serialized]
    private float _radius = -1;

    public PanelLook Look
    {
        get => _look;
        set => _look = value;
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var rect = new Rect(0, 0, size.X, size.Y);
        switch (_look)
        {
            case PanelLook.Paper:
                var radius = _radius >= 0 ? _radius : 34;
                paint.Shadow(rect.Moved(0, 14), radius, 26, new Color(0.07f, 0.08f, 0.23f, 0.42f));
                paint.Box(new Rect(0, Lip, size.X, size.Y - Lip), radius, UiColors.PaperLip);
                paint.Box(
                    new Rect(0, 0, size.X, size.Y - Lip),
                    radius,
                    UiColors.Paper,
                    UiColors.PaperLow,
                    Color.White,
                    4
                );
                break;
            case PanelLook.Well:
                paint.Box(rect, _radius >= 0 ? _radius : 18, UiColors.WellTop, UiColors.Well, UiColors.WellEdge, 2.5f);
                break;
            default:
                paint.Box(rect, _radius >= 0 ? _radius : size.Y * 0.36f, UiColors.Night);
                break;
        }
    }
}

public enum PanelLook
{
    Paper,
    Well,
    Night,
}
