namespace Engine;

/// <summary>A sheet of paper with a white rim, standing on its lip; or a well sunk into one; or the night under counts.</summary>
public sealed class Panel : Graphic
{
    private const float Lip = 10;

    [Serialized]
    private PanelLook _look;

    [Serialized]
    private float _radius = -1;

    public PanelLook Look
    {
        get => _look;
        set => _look = value;
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var whole = new Rect(0, 0, size.X, size.Y);
        switch (_look)
        {
            case PanelLook.Paper:
                var radius = _radius >= 0 ? _radius : 34;
                paint.Shadow(whole.Moved(0, 14), radius, 26, new Color(0.07f, 0.08f, 0.23f, 0.42f));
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
                paint.Box(whole, _radius >= 0 ? _radius : 18, UiColors.WellTop, UiColors.Well, UiColors.WellEdge, 2.5f);
                break;
            default:
                paint.Box(whole, _radius >= 0 ? _radius : size.Y * 0.36f, UiColors.Night);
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
