/*
 * Paints the card back to front in Paint: shadow, frame, lip, face, artwork, then the fading veil.
 * Sizes derive mostly from the width, and colors from the card's icon or the locked palette. The
 * button, looked up once on creation, supplies focus, press and light; without one the card is
 * drawn at rest.
 */
namespace Game;

/// <summary>Draws an ability's card at any size, with press and highlight feedback if its object has a button.</summary>
public sealed class CardFace : Graphic, ICardBound
{
    private const float MaxTitleSize = 36;
    private const float FadeToPaper = 0.66f;
    private static readonly Color LockedFace = Color.Parse("#CDCFE8");
    private static readonly Color LockedIcon = Color.Parse("#8A8EB494");
    private static readonly Color LockedTitle = Color.Parse("#6F7396");

    [Serialized]
    private AbilityCard? _card;

    [Serialized]
    private bool _showsTitle = true;

    /// <summary>Drawn in gray.</summary>
    [Serialized]
    private bool _isLocked;

    private Button? _button;

    public AbilityCard? Card => _card;

    /// <summary>Framed and raised.</summary>
    public bool IsChosen { get; set; }

    /// <summary>Drawn faded, because it is already in the deck.</summary>
    public bool IsFaded { get; set; }

    public void Bind(AbilityCard card) => _card = card;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _button = GetComponent<Button>();
    }

    protected override void Paint(UiPaint paint, Vector2 size)
    {
        if (_card is null)
            return;
        // A card 200 wide gets a radius of 34 and a lip of 13.
        var (radius, lip) = (size.X * 0.17f, size.X * 0.055f + 2);
        var isFramed = IsChosen || _button is { IsFocused: true };
        var whole = new Rect(0, isFramed ? -6 : 0, size.X, size.Y);
        paint.Shadow(whole.Moved(0, 5), radius, 9, UiColors.Shade);
        if (isFramed)
        {
            // The white box drawn next covers all but the outer 3 units, which leaves a thin ring
            // of ink around a white border.
            paint.Box(whole.Inset(-10), radius + 10, UiColors.Ink.WithAlpha(IsChosen ? 0.25f : 1));
            paint.Box(whole.Inset(-7), radius + 7, Color.White);
        }
        var color = _isLocked ? LockedFace : _card.Icon.Card;
        // At a full press of 1, a lip of 13 sinks the face by 11, so 2 units of the lip stay
        // visible.
        var sunk = (lip - 2) * (_button?.Press ?? 0);
        var face = new Rect(0, whole.Y + sunk, size.X, size.Y - lip);
        var light = _button?.Light ?? 0;
        // Starts at the sunk face but is shortened by the same amount, so the card's bottom edge
        // stays still during a press.
        paint.Box(
            face with
            {
                Height = size.Y - sunk,
            },
            radius,
            Color.Lerp(color, UiColors.Ink, _isLocked ? 0.15f : 0.38f)
        );
        paint.Box(
            face,
            radius,
            Color.Lerp(color, Color.White, 0.2f + light),
            Color.Lerp(color, Color.White, light),
            shine: 0.35f
        );
        PaintArtwork(paint, face, _card);
        // Painted last, so that it veils the artwork and title as well.
        if (IsFaded)
            paint.Box(whole, radius, UiColors.Paper.WithAlpha(FadeToPaper));
    }

    private void PaintArtwork(UiPaint paint, Rect face, AbilityCard card)
    {
        // A face 200 wide gets a title size of 35; from about 206 on, the cap of 36 holds. Without
        // a title the size is 0, which leaves the artwork centered below.
        var titleSize = _showsTitle ? MathF.Min(face.Width * 0.175f, MaxTitleSize) : 0;
        var center = face.Center - new Vector2(0, titleSize * 0.6f);
        paint.Box(Rect.Around(center, new Vector2(face.Width * 0.8f)), face.Width, Color.White.WithAlpha(0.16f));
        paint.Icon(card.Icon, center, face.Width * 0.7f, _isLocked ? LockedIcon : Color.White);
        if (!_showsTitle)
            return;
        // Centers the title by its measured width. The face starts at x = 0, so no offset is
        // added.
        var at = new Vector2((face.Width - UiFont.Width(card.Title, titleSize)) / 2, face.YMax - titleSize * 0.85f);
        paint.Text(card.Title, at, titleSize, _isLocked ? LockedTitle : Color.White, 0.02f);
    }
}
