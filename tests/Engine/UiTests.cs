namespace Tests;

public sealed class UiTests : EngineTest
{
    private readonly Canvas _canvas;
    private readonly List<string> _received = [];

    public UiTests()
    {
        Screen.SetSize(2560, 1440);
        _canvas = Canvas.Create("canvas");
    }

    [Fact]
    public void Anchors_hold_a_part_at_its_edge_whatever_the_window()
    {
        var sign = Area("sign").At(new Vector2(1, 1), new Vector2(-54, -52), new Vector2(60, 60));
        var sheet = Area("sheet");
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector3(2560 - 108, 1440 - 104, 0), sign.Position);
        Assert.Equal(new Vector2(1280, 720), sheet.Size);

        Screen.SetSize(720, 1280);
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector3(720 - 54, 1280 - 52, 0), sign.Position);
        Assert.Equal(new Vector2(720, 1280), sheet.Size);
    }

    [Fact]
    public void A_part_moved_by_others_stays_where_they_put_it()
    {
        var part = Area("part").At(new Vector2(0.5f), Vector2.Zero, new Vector2(100, 100));
        part.LocalPosition += new Vector3(30, 0, 0);
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector2(30, 0), part.AnchoredPosition);
    }

    [Fact]
    public void A_press_and_release_clicks_the_topmost_button_also_while_time_stands_still()
    {
        SceneObject.WithRectTransform("backdrop", Canvas.Create("behind", -1).Transform).AddComponent<Image>();
        var lower = Button("lower", Vector2.Zero);
        var upper = Button("upper", new Vector2(50, 0));
        Time.Scale = 0;
        Click(new Vector3(1280 + 50, 720, 0));
        Assert.Equal(["upper"], _received);
        upper.Interactable = false;
        Click(new Vector3(1280 + 50, 720, 0));
        Assert.Equal(["upper"], _received);
        upper.SceneObject.AddComponent<CanvasGroup>().BlocksRaycasts = false;
        Click(new Vector3(1280 + 50, 720, 0));
        Assert.Equal(["upper", "lower"], _received);
        Assert.True(lower.IsInteractable);
    }

    [Fact]
    public void A_masked_part_is_met_only_where_it_shows()
    {
        var window = Area("window").At(new Vector2(0.5f), Vector2.Zero, new Vector2(100, 100));
        window.SceneObject.AddComponent<Mask>();
        var inner = new SceneObject("inner", window).Transform;
        inner.SceneObject.AddComponent<Image>();
        ((RectTransform)inner).At(new Vector2(0.5f), Vector2.Zero, new Vector2(400, 400));
        Runtime.Frame(0.016f);
        Assert.NotNull(Pointers.Find(new Vector2(1280, 720)));
        Assert.Null(Pointers.Find(new Vector2(1280 + 150, 720)));
    }

    [Fact]
    public void The_stick_gives_axes_no_longer_than_one_and_none_while_it_is_hidden()
    {
        var stick = Area("stick").SceneObject.AddComponent<Joystick>();
        Point(600, 600, down: true);
        Point(600 + 56, 600, down: true);
        Assert.Equal(new Vector2(0.5f, 0), stick.Axes);
        Point(600 + 900, 600 + 900, down: true);
        Assert.Equal(1, stick.Axes.Length(), 5);
        stick.SceneObject.SetActive(false);
        Assert.Equal(Vector2.Zero, stick.Axes);
        stick.SceneObject.SetActive(true);
        Input.Set(Key.W, true);
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector2(0, 1), stick.Axes);
    }

    [Fact]
    public void A_drag_that_began_on_a_page_goes_on_with_the_stick_that_follows_it()
    {
        var stick = Area("stick").SceneObject.AddComponent<Joystick>();
        stick.SceneObject.SetActive(false);
        var page = Area("page").SceneObject;
        page.AddComponent<Image>();
        Point(600, 600, down: true);
        page.SetActive(false);
        Point(600, 600 + 28, down: true);
        stick.SceneObject.SetActive(true);
        Assert.Equal(new Vector2(0, 0.25f), stick.Axes);
        Point(600 + 56, 600, down: true);
        Assert.Equal(new Vector2(0.5f, 0), stick.Axes);
        Point(600 + 56, 600, down: false);
        Assert.Equal(Vector2.Zero, stick.Axes);
    }

    [Fact]
    public void Text_wraps_between_words_and_a_row_gives_it_the_width_it_needs()
    {
        var row = Area("row").At(new Vector2(0.5f), Vector2.Zero, new Vector2(600, 100));
        row.SceneObject.AddComponent<StackLayout>();
        var sign = ((RectTransform)SceneObject.WithRectTransform("sign", row).Transform).At(
            default,
            default,
            new Vector2(50)
        );
        var text = SceneObject.WithRectTransform("text", row).AddComponent<Text>();
        text.Value = "Nine letters in a toy box";
        Runtime.Frame(0.016f);
        var width = UiFont.Width(text.Value, text.Size);
        Assert.Equal(width, ((RectTransform)text.Transform).Size.X, 2);
        // The window shows each unit on two pixels.
        Assert.Equal(50 + width, text.Transform.Position.X - sign.Position.X, 1);
        Assert.Equal(1280 * 2, text.Transform.Position.X + width + sign.Position.X - 50, 1);

        var lines = new List<TextLine>();
        TextLine.Break(TextPiece.Read("Nine <b>letters</b> in a <color=#FF0000>toy</color> box"), 27, 120, lines);
        Assert.Equal("Nine letters|in a toy box", string.Join('|', lines.Select(Join)));
        Assert.All(lines, line => Assert.True(line.Width <= 120));

        static string Join(TextLine line) => string.Concat(line.Pieces.Select(piece => piece.Text));
    }

    [Fact]
    public void Keys_reach_what_a_pointer_could_reach_and_nothing_else()
    {
        var play = Button("play", new Vector2(0, 100));
        play.IsMain = true;
        var list = Area("list").At(new Vector2(0.5f), new Vector2(0, -50), new Vector2(200, 100));
        list.SceneObject.AddComponent<Mask>();
        var scroll = list.SceneObject.AddComponent<ScrollArea>();
        scroll.Content = (RectTransform)SceneObject.WithRectTransform("content", list).Transform;
        scroll.Content.At(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(200, 300)).Pivot = new Vector2(0.5f, 1);
        scroll.Content.SceneObject.AddComponent<Image>();
        var sound = Add<Toggle>("sound", -50);
        Add<Toggle>("switched off", -100).Enabled = false;
        var volume = Add<Slider>("volume", -150);
        var deep = Add<Toggle>("deep", -250);
        Runtime.Frame(0.016f);

        Press(Key.Down);
        Assert.Same(play, Focus.Current);
        Press(Key.Down);
        Press(Key.Enter);
        Assert.True(sound.IsOn);
        Press(Key.Down);
        Press(Key.Right);
        Assert.Equal(0.1f, volume.Value, 5);
        Press(Key.Down);
        Press(Key.Space);
        Assert.True(deep.IsOn);
        Assert.Equal(200, scroll.Content.AnchoredPosition.Y, 3);
        Press(Key.Up);
        Press(Key.Up);
        Press(Key.Up);
        Press(Key.Enter);
        Assert.Equal(["play"], _received);

        SceneObject.WithRectTransform("cover", Canvas.Create("over", 5).Transform).AddComponent<Image>();
        Press(Key.Enter);
        Assert.Null(Focus.Current);
        Assert.Equal(["play"], _received);

        T Add<T>(string name, float y)
            where T : Graphic
        {
            var area = (RectTransform)SceneObject.WithRectTransform(name, scroll.Content).Transform;
            return area.At(new Vector2(0.5f, 1), new Vector2(0, y), new Vector2(100, 50)).SceneObject.AddComponent<T>();
        }
    }

    [Fact]
    public void A_second_finger_presses_too_and_is_gone_when_it_is_lifted()
    {
        Button("button", Vector2.Zero);
        foreach (var phase in new[] { TouchPhase.Began, TouchPhase.Ended })
        {
            Input.Set(new Touch(3, new Vector2(1280, 720), Vector2.Zero, phase));
            Runtime.Frame(0.016f);
            Assert.Equal(phase == TouchPhase.Began, Pointers.IsOverUi);
        }
        Assert.Equal(["button"], _received);
    }

    [Fact]
    public void A_mask_cuts_what_lies_below_it_down_to_what_the_masks_around_it_leave()
    {
        var outer = Masked(Area("outer").At(new Vector2(0.5f), Vector2.Zero, new Vector2(100, 100)));
        var inner = Masked(
            ((RectTransform)SceneObject.WithRectTransform("inner", outer).Transform).At(
                new Vector2(0.5f),
                new Vector2(40, 0),
                new Vector2(60, 20)
            )
        );
        SceneObject.WithRectTransform("part", inner).AddComponent<Image>();
        Runtime.Frame(0);
        var paint = new UiPaint();
        paint.PaintAll();
        Assert.Equal(
            [default, new Vector4(0, 0, 50, 50), new Vector4(30, 0, 20, 10)],
            paint.Parts.ToArray().Select(part => part.Mask)
        );

        static RectTransform Masked(RectTransform area)
        {
            area.SceneObject.AddComponent<Mask>();
            area.SceneObject.AddComponent<Image>();
            return area;
        }
    }

    [Fact]
    public void A_pointer_over_a_whole_dialog_costs_no_memory()
    {
        Services.Consent.Show();
        Input.MoveMouse(new Vector2(1280, 700));
        var paint = new UiPaint();
        for (var i = 0; i < 100; i++)
            Frame();
        Assert.True(Pointers.IsOverUi);
        Assert.Equal(0, Memory.AllocatedBy(100, Frame));

        void Frame()
        {
            Runtime.Frame(0.016f);
            paint.PaintAll();
        }
    }

    private RectTransform Area(string name) => (RectTransform)new SceneObject(name, _canvas.Transform).Transform;

    private Button Button(string name, Vector2 position)
    {
        var area = Area(name).At(new Vector2(0.5f), position, new Vector2(100, 100));
        area.SceneObject.AddComponent<Plate>();
        var button = area.SceneObject.AddComponent<Button>();
        button.OnClick.AddListener(() => _received.Add(name));
        return button;
    }

    private static void Point(float x, float y, bool down)
    {
        Input.MoveMouse(new Vector2(x, y));
        Input.Set(MouseButton.Left, down);
        Runtime.Frame(0.016f);
    }
}
