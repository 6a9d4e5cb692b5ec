namespace Engine;

public enum CanvasMode
{
    /// <summary>Over the whole picture.</summary>
    Overlay,

    /// <summary>Over the picture of the main camera, below the overlays.</summary>
    Camera,

    /// <summary>A sheet in the scene, one unit of it a hundredth of a metre.</summary>
    World,
}

/// <summary>The sheet that an interface is drawn on. One unit is a pixel of a 1280 by 720 window, upright 720 by 1280.</summary>
[RequiresRectTransform]
public sealed class Canvas : Component
{
    private const float LongSide = 1280;
    private const float ShortSide = 720;
    private const float UnitInScene = 0.01f;
    private static readonly List<Canvas> ActiveCanvases = [];

    [Serialized]
    private CanvasMode _mode;

    /// <summary>Higher ones lie above.</summary>
    [Serialized]
    private int _order;

    /// <summary>Units of a sheet in the scene.</summary>
    [Serialized]
    private Vector2 _size = new(100, 100);

    /// <summary>While it shows, the canvases below it are neither laid out, drawn nor hit by pointers.</summary>
    [Serialized]
    private bool _hidesLower;

    static Canvas() => Runtime.OnReset(ActiveCanvases.Clear);

    /// <summary>All canvases that show, lowest first.</summary>
    public static ListView<Canvas> All => new(ActiveCanvases);

    /// <summary>Index in <see cref="All"/> of the lowest canvas that no other one hides.</summary>
    internal static int LowestShown => Math.Max(0, ActiveCanvases.FindLastIndex(static canvas => canvas._hidesLower));

    /// <summary>Pixels of one unit on the screen.</summary>
    public static float Scale =>
        Screen.Height > Screen.Width
            ? Math.Min(Screen.Width / ShortSide, Screen.Height / LongSide)
            : Math.Min(Screen.Width / LongSide, Screen.Height / ShortSide);

    public CanvasMode Mode
    {
        get => _mode;
        set => _mode = value;
    }

    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            if (ActiveCanvases.Remove(this))
                Enlist();
        }
    }

    public RectTransform RectTransform => (RectTransform)Transform;

    public bool IsOnScreen => _mode != CanvasMode.World;

    /// <summary>A new canvas with its own object.</summary>
    public static Canvas Create(string name, int order = 0, CanvasMode mode = CanvasMode.Overlay)
    {
        var target = SceneObject.WithRectTransform(name, null);
        target.SetActive(false);
        var canvas = target.AddComponent<Canvas>();
        (canvas._order, canvas._mode) = (order, mode);
        target.SetActive(true);
        return canvas;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (Transform is not Engine.RectTransform)
        {
            Log.Error($"{Name} has a canvas but no area", this);
            return;
        }
        // A canvas on another one is part of that.
        if (Transform.Parent is RectTransform)
            return;
        Enlist();
        Arrange();
    }

    protected override void WhenDisabled()
    {
        ActiveCanvases.Remove(this);
        base.WhenDisabled();
    }

    /// <summary>Fits every canvas to the screen and places all that lies on it.</summary>
    internal static void ArrangeAll()
    {
        for (var i = LowestShown; i < ActiveCanvases.Count; i++)
            ActiveCanvases[i].Arrange();
    }

    private void Enlist()
    {
        var place = ActiveCanvases.FindIndex(other => Rank(other) > Rank(this));
        ActiveCanvases.Insert(place < 0 ? ActiveCanvases.Count : place, this);

        static int Rank(Canvas canvas) => canvas._order + (canvas._mode == CanvasMode.Overlay ? 1000 : 0);
    }

    private void Arrange()
    {
        var area = RectTransform;
        if (IsOnScreen)
        {
            var scale = Scale;
            area.SizeDelta = Screen.Size / scale;
            area.Pivot = new Vector2(0.5f);
            area.LocalScale = new Vector3(scale, scale, scale);
            area.Position = new Vector3(Screen.Size / 2, 0);
            area.Rotation = Quaternion.Identity;
        }
        else
        {
            area.SizeDelta = _size;
            area.LocalScale = new Vector3(UnitInScene);
        }
        Arrange(area);
    }

    private static void Arrange(RectTransform area)
    {
        area.SceneObject.GetComponent<LayoutGroup>()?.Arrange(area);
        foreach (var child in area.Children)
        {
            if (child is not RectTransform inner || !inner.SceneObject.ActiveSelf)
                continue;
            inner.Place();
            Arrange(inner);
        }
    }
}
