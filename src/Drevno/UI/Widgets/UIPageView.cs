/*
 * Moves one parent that carries the pages, instead of moving each page. WhenStarted measures the
 * width, places page i at i times that width and collects the dots. Dragging then shifts the
 * parent, and the end of a drag picks a page, tweens the parent to minus index times width and
 * restyles the dots.
 */
namespace Drevno.UI;

/// <summary>Pages side by side that are dragged and snap to the nearest, with a dot for each.</summary>
[RequiresRectTransform]
public sealed class UIPageView : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float SnapSeconds = 0.25f;

    /// <summary>Each must fill <see cref="pageParent"/>.</summary>
    [Serialized]
    private RectTransform[] pages = [];

    /// <summary>Its children are the dots; those without a page are deactivated.</summary>
    [Serialized]
    private SceneObject? pageDots;

    [Serialized]
    private RectTransform pageParent;

    /// <summary>How far the pages move for each unit that the pointer does.</summary>
    [Serialized]
    private float intensity = 1;

    private readonly List<Image> imageDots = [];
    private Vector2 lastDragPos;
    private int pageWidth;
    private int lastIndex;
    private Tween? sequence;

    public void BeginDrag(PointerEvent pointer)
    {
        // A snap still running would keep pulling the parent away from the pointer.
        sequence?.Stop();
        lastDragPos = pointer.Position;
        Log.Info("BeginDragging", this);
    }

    public void Drag(PointerEvent pointer)
    {
        // Dividing by the canvas scale turns pointer movement into canvas units: 100 at scale 2
        // and intensity 1 moves the pages by 50.
        var x = pageParent.AnchoredPosition.X + (pointer.Position.X - lastDragPos.X) / Canvas.Scale * intensity;
        lastDragPos = pointer.Position;
        // Leaves room to overshoot by one page at either end: three pages of 800 allow -2400 to
        // 800, while the last page rests at -1600.
        pageParent.AnchoredPosition = new Vector2(Math.Clamp(x, -pageWidth * pages.Length, pageWidth), 0);
    }

    public void EndDrag(PointerEvent pointer)
    {
        // Without pages the upper bound below would be -1, and Math.Clamp throws when it is less
        // than the lower.
        if (pages.Length == 0)
            return;
        // The sign is flipped because the parent moves left as the index grows; clamping brings an
        // overshoot back to the first or last page.
        lastIndex = Math.Clamp(
            (int)MathF.Round(-pageParent.AnchoredPosition.X.FractionOf(pageWidth)),
            0,
            pages.Length - 1
        );
        sequence = Tweens.MoveAnchored(pageParent, new Vector2(-lastIndex * pageWidth, 0), SnapSeconds);
        Log.Info($"Division: {-lastIndex}", this);
        UpdateDots();
    }

    /// <summary>
    /// Does nothing until WhenStarted has filled the list, so WhenEnabled may call it earlier.
    /// </summary>
    public void UpdateDots()
    {
        for (var i = 0; i < imageDots.Count; i++)
        {
            imageDots[i].Transform.LocalScale = new Vector3(i == lastIndex ? 1.5f : 1);
            imageDots[i].Color = Color.White.WithAlpha(i == lastIndex ? 1 : 0.75f);
        }
    }

    protected override void WhenEnabled() => UpdateDots();

    protected override void WhenStarted()
    {
        // Measured once. A negative width would reverse the bounds in Drag and make Math.Clamp
        // throw.
        pageWidth = Math.Max(0, (int)((RectTransform)Transform).Size.X);
        Log.Info("Width: " + pageWidth, this);
        for (var i = 0; i < pages.Length; i++)
            (pages[i].SizeDelta, pages[i].AnchoredPosition) = (Vector2.Zero, new Vector2(i * pageWidth, 0));
        pageDots?.Transform.ForEachChild(AddDot);
        UpdateDots();
    }

    private void AddDot(Transform dot, int index)
    {
        if (index >= pages.Length)
            dot.SceneObject.SetActive(false);
        else if (dot.RequireComponent<Image>() is { } image)
            imageDots.Add(image);
    }
}
