/*
 * Tests the interface from layout through input to painting, on a canvas for a screen of 2560 by
 * 1440 pixels. Helpers build rects, buttons and lists below `_canvas`, and buttons append their
 * names to `_received` when clicked. Tests then feed mouse, touch, keyboard or gamepad input,
 * advance frames, and compare the names, focus or scroll position. Painting is checked through the
 * `Parts` of a `UiPaint`, once a frame has run. Input positions are in pixels while rects are
 * sized in canvas units, so many expected numbers contain a factor of two.
 */
namespace Tests;

public sealed class UiTests : EngineTest
{
    private readonly Canvas _canvas;
    private readonly List<string> _received = [];

    public UiTests()
    {
        // Gives a canvas of 1280 by 720 units at two pixels each, which the numbers in most tests
        // build on.
        Screen.SetSize(2560, 1440);
        _canvas = Canvas.Create("canvas");
    }

    [Fact]
    public void Anchors_keep_a_rect_at_its_edge_at_any_window_size()
    {
        // The arguments of `At` are the anchor, the offset from it and the size. Anchored to the
        // top right corner, the sign keeps its distance from there.
        var sign = CreateRect("sign").At(new Vector2(1, 1), new Vector2(-54, -52), new Vector2(60, 60));
        var panel = CreateRect("panel");
        Runtime.Frame(0.016f);
        // The offset of 54 by 52 units is 108 by 104 pixels here. At 720 by 1280 below, one unit
        // is one pixel.
        Assert.Equal(new Vector3(2560 - 108, 1440 - 104, 0), sign.Position);
        Assert.Equal(new Vector2(1280, 720), panel.Size);

        Screen.SetSize(720, 1280);
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector3(720 - 54, 1280 - 52, 0), sign.Position);
        Assert.Equal(new Vector2(720, 1280), panel.Size);
    }

    [Fact]
    public void Canvas_fills_the_screen_below_a_moved_turned_and_scaled_parent()
    {
        var parent = new SceneObject("machine").Transform;
        parent.SetLocalPose(new Pose(new Vector3(3, 1, 5), MathUtil.Euler(new Vector3(0, 40, 0)), new Vector3(0.8f)));
        _canvas.Transform.SetParent(parent);
        var sign = CreateRect("sign").At(Vector2.One, Vector2.Zero, new Vector2(60, 60));
        Runtime.Frame(0.016f);
        // The corner must lie at the screen's own corner and keep a scale of 2, whatever pose the
        // parent has.
        Assert.Equal(0, Vector3.Distance(new Vector3(2560, 1440, 0), sign.Position), 0.01f);
        Assert.Equal(2, sign.LossyScale.X, 0.001f);
    }

    [Fact]
    public void Setting_the_local_position_updates_the_anchored_position()
    {
        var part = CreateRect("part").At(new Vector2(0.5f), Vector2.Zero, new Vector2(100, 100));
        part.LocalPosition += new Vector3(30, 0, 0);
        // The layout in this frame must adopt the new offset and not move the rect back to its old
        // anchored position.
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector2(30, 0), part.AnchoredPosition);
    }

    [Fact]
    public void Click_hits_the_topmost_button_even_while_paused()
    {
        // Covers the screen, but on a canvas of lower order, so it must not catch the clicks.
        SceneObject.WithRectTransform("backdrop", Canvas.Create("behind", -1).Transform).AddComponent<Image>();
        var lower = Button("lower", Vector2.Zero);
        var upper = Button("upper", new Vector2(50, 0));
        Time.Scale = 0;
        // The point is 25 units right of the centre, inside both buttons: `lower` spans -50 to 50
        // and `upper` 0 to 100. The one created later is on top.
        Click(new Vector3(1280 + 50, 720, 0));
        Assert.Equal(["upper"], _received);
        // A button that can't be used still blocks what lies beneath it; only switching off
        // `BlocksRaycasts` lets the click through.
        upper.Interactable = false;
        Click(new Vector3(1280 + 50, 720, 0));
        Assert.Equal(["upper"], _received);
        upper.SceneObject.AddComponent<CanvasGroup>().BlocksRaycasts = false;
        // Lets some time pass, because a quick second click is not accepted by a different
        // control.
        Clock.Run(0.4f);
        Click(new Vector3(1280 + 50, 720, 0));
        Assert.Equal(["upper", "lower"], _received);
        Assert.True(lower.IsInteractable);
    }

    [Fact]
    public void Masked_graphic_is_hit_only_where_it_is_visible()
    {
        var window = CreateRect("window").At(new Vector2(0.5f), Vector2.Zero, new Vector2(100, 100));
        window.SceneObject.AddComponent<Mask>();
        var inner = new SceneObject("inner", window).Transform;
        inner.SceneObject.AddComponent<Image>();
        ((RectTransform)inner).At(new Vector2(0.5f), Vector2.Zero, new Vector2(400, 400));
        Runtime.Frame(0.016f);
        Assert.NotNull(Pointers.Find(new Vector2(1280, 720)));
        // 150 pixels are 75 units, which is inside the inner image (200 to each side) but outside
        // the mask (50 to each side).
        Assert.Null(Pointers.Find(new Vector2(1280 + 150, 720)));
    }

    [Fact]
    public void Joystick_axes_are_clamped_to_unit_length_and_zero_while_hidden()
    {
        var stick = CreateRect("stick").SceneObject.AddComponent<Joystick>();
        Point(600, 600, down: true);
        Point(600 + 56, 600, down: true);
        // Full deflection takes 112 pixels, so 56 give one half.
        Assert.Equal(new Vector2(0.5f, 0), stick.Axes);
        Point(600 + 900, 600 + 900, down: true);
        Assert.Equal(1, stick.Axes.Length(), 5);
        stick.SceneObject.SetActive(false);
        // Must be zero at once, without a frame in between, or whatever reads the axes would go on
        // moving.
        Assert.Equal(Vector2.Zero, stick.Axes);
        stick.SceneObject.SetActive(true);
        Input.Set(Key.W, true);
        Runtime.Frame(0.016f);
        // The mouse button is still held far from where it was pressed, yet the key alone decides
        // the result.
        Assert.Equal(new Vector2(0, 1), stick.Axes);
    }

    [Fact]
    public void Drag_that_began_on_a_hidden_page_transfers_to_the_joystick()
    {
        var stick = CreateRect("stick").SceneObject.AddComponent<Joystick>();
        stick.SceneObject.SetActive(false);
        var page = CreateRect("page").SceneObject;
        page.AddComponent<Image>();
        Point(600, 600, down: true);
        page.SetActive(false);
        Point(600, 600 + 28, down: true);
        stick.SceneObject.SetActive(true);
        // The deflection counts from where the drag began on the page: 28 of 112 pixels upwards.
        // It is there as soon as the stick appears, before another frame.
        Assert.Equal(new Vector2(0, 0.25f), stick.Axes);
        Point(600 + 56, 600, down: true);
        Assert.Equal(new Vector2(0.5f, 0), stick.Axes);
        Point(600 + 56, 600, down: false);
        Assert.Equal(Vector2.Zero, stick.Axes);
    }

    [Fact]
    public void Second_finger_does_not_disturb_the_joystick()
    {
        var stick = CreateRect("stick").SceneObject.AddComponent<Joystick>();
        Point(600, 600, down: true);
        Point(600 + 56, 600, down: true);
        foreach (var phase in new[] { TouchPhase.Began, TouchPhase.Moved, TouchPhase.Ended })
        {
            // The touch is pressed, moved and lifted elsewhere while the mouse holds the stick,
            // and none of these phases may change the axes.
            Input.Set(new Touch(1, new Vector2(900, 700 + 50 * (int)phase), Vector2.Zero, phase));
            Runtime.Frame(0.016f);
            Assert.Equal(new Vector2(0.5f, 0), stick.Axes);
        }
        Point(600 + 56, 600, down: false);
        Assert.Equal(Vector2.Zero, stick.Axes);
    }

    [Fact]
    public void Text_wraps_at_word_boundaries_and_gets_its_preferred_width_in_a_row()
    {
        var row = CreateRect("row").At(new Vector2(0.5f), Vector2.Zero, new Vector2(600, 100));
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
        // At this window size, one canvas unit is two pixels.
        Assert.Equal(50 + width, text.Transform.Position.X - sign.Position.X, 1);
        // Position X is the centre of a rect, in pixels. Half the sign is 50 pixels, so
        // `sign.Position.X - 50` is the left edge of the contents and `text.Transform.Position.X +
        // width` the right one. Their sum is twice the middle, which shows that the row centres
        // its contents.
        Assert.Equal(1280 * 2, text.Transform.Position.X + width + sign.Position.X - 50, 1);

        var lines = new List<TextLine>();
        TextLine.Break(TextPiece.Read("Nine <b>letters</b> in a <color=#FF0000>toy</color> box"), 27, 120, lines);
        // The tags take up no width and don't split the text, and the space at the line break is
        // dropped.
        Assert.Equal("Nine letters|in a toy box", string.Join('|', lines.Select(Join)));
        Assert.All(lines, line => Assert.True(line.Width <= 120));

        static string Join(TextLine line) => string.Concat(line.Pieces.Select(piece => piece.Text));
    }

    [Fact]
    public void Keyboard_navigation_reaches_only_controls_that_a_pointer_could_reach()
    {
        var play = Button("play", new Vector2(0, 100));
        play.IsMain = true;
        // Shows 100 of 300 units, so some rows start out of view and have to be scrolled to.
        var scroll = CreateList(-50, 300);
        var sound = AddRow<Toggle>(scroll, "sound", -50);
        AddRow<Toggle>(scroll, "switched off", -100).Enabled = false;
        var volume = AddRow<Slider>(scroll, "volume", -150);
        var deep = AddRow<Toggle>(scroll, "deep", -250);
        Runtime.Frame(0.016f);

        // The first key only shows the focus, on the main button, and does not move it yet.
        Press(Key.Down);
        Assert.Same(play, Focus.Current);
        Press(Key.Down);
        Press(Key.Enter);
        Assert.True(sound.IsOn);
        // Skips the row that is switched off and lands on the slider, where the right arrow
        // changes the value by 0.1.
        Press(Key.Down);
        Press(Key.Right);
        Assert.Equal(0.1f, volume.Value, 5);
        Press(Key.Down);
        Press(Key.Space);
        Assert.True(deep.IsOn);
        // The content can scroll by at most 300 - 100 = 200 units, and the view then shows -200 to
        // -300, around the row at -250.
        Assert.Equal(200, scroll.Content.AnchoredPosition.Y, 3);
        Press(Key.Up);
        Press(Key.Up);
        Press(Key.Up);
        Press(Key.Enter);
        Assert.Equal(["play"], _received);

        // A full-screen image on a higher canvas puts the buttons out of a pointer's reach, so the
        // keyboard must lose them too.
        SceneObject.WithRectTransform("cover", Canvas.Create("over", 5).Transform).AddComponent<Image>();
        Press(Key.Enter);
        Assert.Null(Focus.Current);
        Assert.Equal(["play"], _received);
    }

    [Fact]
    public void A_list_stops_with_the_focused_control_in_view()
    {
        var scroll = CreateList(0, 1000);
        // Twenty rows of 50 units, with their centres from -25 to -975, fill the length of 1000
        // exactly.
        var rows = Enumerable.Range(0, 20).Select(i => AddRow<Toggle>(scroll, $"row {i}", -25 - 50 * i)).ToArray();
        // Holds the pointer over the list, so that the wheel below scrolls it.
        Input.MoveMouse(new Vector2(1280, 720));
        foreach (var row in rows)
        {
            Clock.Press(Key.Down);
            Clock.Run(1);
            Assert.Same(row, Focus.Current);
            // The view reaches 50 units to each side of its centre, and a row 25 from its own. A
            // centre within 25 therefore means that the whole row is visible.
            Assert.InRange(scroll.Transform.InverseTransformPoint(row.Transform.Position).Y, -25, 25);
            // Still scrolls when the next key is pressed.
            Input.Wheel(new Vector2(0, -1));
        }
    }

    [Fact]
    public void A_dragged_list_follows_the_pointer_and_glides_on_only_after_a_flick()
    {
        var scroll = CreateList(0, 1000);
        Point(1280, 720, down: true);
        Point(1280, 760, down: true);
        // Holding still for a second uses up the speed of the drag, so letting go must not start a
        // glide. The 40 pixels moved the content by 20 units.
        Clock.Run(1);
        Assert.Equal(20, scroll.Content.AnchoredPosition.Y, 3);
        Point(1280, 760, down: false);
        Clock.Run(1);
        Assert.Equal(20, scroll.Content.AnchoredPosition.Y, 0.1f);

        Point(1280, 720, down: true);
        Point(1280, 760, down: true);
        Point(1280, 760, down: false);
        Clock.Run(1);
        // The two drags account for 40 units. Only gliding on after the quick release can take the
        // list beyond 60.
        Assert.True(scroll.Content.AnchoredPosition.Y > 60);
    }

    [Fact]
    public void A_gamepad_presses_the_control_that_looks_focused()
    {
        var (play, quit) = (Button("play", new Vector2(0, 100)), Button("quit", new Vector2(0, -100)));
        play.IsMain = true;
        Frames(20);
        // No control looks focused until the gamepad is used.
        Assert.Null(Focused());
        Press(PadButton.Select);
        Assert.Same(play, Focused());
        Press(PadButton.Down);
        Assert.Same(quit, Focused());

        var dialog = Canvas.Create("dialog", 5).SceneObject;
        dialog.AddComponent<Image>();
        // For a moment, the covered control still looks focused.
        Press(PadButton.South, frames: 2);
        Assert.Empty(_received);
        Press(PadButton.Select);
        Assert.Null(Focused());
        Assert.Equal(0, Memory.AllocatedBy(5, () => Frames(10)));
        var okay = SceneObject.WithRectTransform("okay", dialog.Transform).AddComponent<Toggle>();
        Authored.With(okay, "_isMain", true);
        // With nothing focused, the first press only moves the focus to the main control; the
        // second one operates it.
        Press(PadButton.South);
        Assert.False(okay.IsOn);
        Assert.Same(okay, Focus.Current);
        Press(PadButton.South);
        Assert.True(okay.IsOn);

        dialog.Destroy();
        // With the dialog gone, the focus goes back to `quit`, where it was before, and not to the
        // main button.
        Press(PadButton.Select);
        Press(PadButton.South);
        Assert.Equal(["quit"], _received);
        // Pressing the mouse hides the focus again.
        Point(0, 0, down: true);
        Assert.Null(Focused());

        // `SingleOrDefault` throws if both buttons look focused, so each use also checks that at
        // most one does.
        Button? Focused() => new[] { play, quit }.SingleOrDefault(button => button.IsFocused);

        static void Press(PadButton button, int frames = 10)
        {
            // Pressed and released before a frame has run, so this also needs the engine to notice
            // a press that is already over.
            Input.Set(button, true);
            Input.Set(button, false);
            Frames(frames);
        }
    }

    [Fact]
    public void The_second_press_of_a_double_press_acts_only_on_the_same_control()
    {
        var (leave, buy) = (Button("leave", new Vector2(0, 100)), Button("buy", new Vector2(0, -100)));
        leave.IsMain = buy.IsMain = true;
        leave.OnClick.AddListener(() => leave.SceneObject.SetActive(false));
        Runtime.Frame(0.016f);

        Press(Key.Enter);
        // The second press waits until this frame has ended.
        Runtime.Frame(1);
        // `leave` has hidden itself, so this press would reach `buy`, the other main button. It is
        // dropped although a whole second has passed, since that was a single frame.
        Press(Key.Enter);
        Assert.Equal(["leave"], _received);
        Clock.Run(0.4f);
        // After the pause `buy` accepts presses, and the second one counts as well because it
        // meets the same control.
        Press(Key.Enter);
        Press(Key.Enter);
        Assert.Equal(["leave", "buy", "buy"], _received);

        leave.SceneObject.SetActive(true);
        Press(Key.Up);
        Press(Key.Enter);
        // Moving the focus on purpose lifts the block, so the next Enter works on `buy` without a
        // pause.
        Press(Key.Up);
        Press(Key.Enter);
        Assert.Equal(["leave", "buy"], _received.Skip(3));
    }

    [Fact]
    public void The_second_click_of_a_double_click_acts_only_on_the_same_control()
    {
        var (restart, done) = (Button("restart", Vector2.Zero), Button("done", Vector2.Zero));
        var other = Button("other", new Vector2(0, 200));
        done.OnClick.AddListener(() => done.SceneObject.SetActive(false));
        Runtime.Frame(0.016f);

        Click(done.Transform.Position);
        // `done` lay over `restart` and is gone now, so this click falls on `restart` and must be
        // ignored. The click on `other` right after it counts, being aimed at a different place.
        Click(done.Transform.Position);
        Click(other.Transform.Position);
        Assert.Equal(["done", "other"], _received);
        Click(restart.Transform.Position);
        Click(restart.Transform.Position);
        Assert.Equal(["done", "other", "restart", "restart"], _received);
    }

    [Fact]
    public void Escape_leaves_several_screens_quickly_but_confirms_none_that_has_just_appeared()
    {
        var (inner, outer, confirm) = (Cancel("inner"), Cancel("outer"), Cancel("confirm"));
        // Makes this button both the main one and the one for Escape, so that an Escape too many
        // could confirm something.
        confirm.IsMain = true;
        Runtime.Frame(0.016f);
        // The third press follows too quickly and is dropped; after 0.4 s, the same key is
        // accepted.
        for (var i = 0; i < 3; i++)
            Press(Key.Escape);
        Assert.Equal(["inner", "outer"], _received);
        Clock.Run(0.4f);
        Press(Key.Escape);
        Assert.Equal(["inner", "outer", "confirm"], _received);

        Button Cancel(string name)
        {
            // `ChildCount` is read before the button is created, so the offsets are 0, 200 and 400
            // units and buttons 100 wide don't overlap.
            var button = Authored.With(
                Button(name, new Vector2(200 * _canvas.Transform.ChildCount, 0)),
                "_isCancel",
                true
            );
            button.OnClick.AddListener(() => button.SceneObject.SetActive(false));
            return button;
        }
    }

    [Fact]
    public void Second_finger_can_click_and_stops_hovering_when_lifted()
    {
        Button("button", Vector2.Zero);
        foreach (var phase in new[] { TouchPhase.Began, TouchPhase.Ended })
        {
            Input.Set(new Touch(3, new Vector2(1280, 720), Vector2.Zero, phase));
            Runtime.Frame(0.016f);
            // A finger that has been lifted no longer points at anything, unlike a mouse.
            Assert.Equal(phase == TouchPhase.Began, Pointers.IsOverUi);
        }
        Assert.Equal(["button"], _received);
    }

    [Fact]
    public void A_finger_can_later_click_what_its_last_click_uncovered()
    {
        Button("start", Vector2.Zero);
        var done = Button("done", Vector2.Zero);
        done.OnClick.AddListener(() => done.SceneObject.SetActive(false));
        for (var i = 0; i < 3; i++)
        {
            foreach (var phase in new[] { TouchPhase.Began, TouchPhase.Ended })
            {
                Input.Set(new Touch(3, new Vector2(1280, 720), Vector2.Zero, phase));
                Runtime.Frame(0.016f);
            }
            Clock.Run(0.3f);
        }
        // The first tap hides `done`. Two more find `start` in its place, but only one of them may
        // count, since the other comes too soon.
        Assert.Equal(["done", "start"], _received);
    }

    [Fact]
    public void Nested_masks_clip_to_their_intersection()
    {
        var outer = Masked(CreateRect("outer").At(new Vector2(0.5f), Vector2.Zero, new Vector2(100, 100)));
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
        // A mask holds the centre and half the size, in units from the middle of the canvas. The
        // outer image is not clipped by its own mask. The inner rect spans 10 to 70 in X, and the
        // outer mask ends at 50, which leaves 10 to 50: centre 30, half width 20.
        Assert.Equal(
            [default, new Vector4(0, 0, 50, 50), new Vector4(30, 0, 20, 10)],
            paint.Parts.ToArray().Select(part => part.Mask)
        );

        static RectTransform Masked(RectTransform rect)
        {
            rect.SceneObject.AddComponent<Mask>();
            rect.SceneObject.AddComponent<Image>();
            return rect;
        }
    }

    [Fact]
    public void Shrinking_text_stays_inside_its_rect()
    {
        const float Width = 70;
        const float GlyphMargin = 4;
        var rect = CreateRect("text").At(new Vector2(0.5f), Vector2.Zero, new Vector2(Width, 46));
        var text = Authored.With(rect.SceneObject.AddComponent<Text>(), "_shrinks", true);
        (text.Value, text.Size) = ("123456", 30);
        Runtime.Frame(0);
        var paint = new UiPaint();
        paint.PaintAll();
        // One part per character.
        Assert.Equal(6, paint.Parts.Length);
        var (first, last) = (paint.Parts[0], paint.Parts[^1]);
        // The left edge of the first glyph, measured from the left edge of the rect. The limit
        // applies in both directions, so the text must also fill the width and not shrink too far.
        Assert.InRange(first.Origin.X + first.Quad.X + Width / 2, -GlyphMargin, GlyphMargin);
        Assert.InRange(Width / 2 - last.Origin.X - last.Quad.X - last.Quad.Z, -GlyphMargin, GlyphMargin);
    }

    [Theory]
    [InlineData(1280, 1, 0, true)]
    [InlineData(1278, 1, 0, false)]
    [InlineData(1280, 0.99f, 0, false)]
    [InlineData(1280, 1, 10, false)]
    public void Only_an_opaque_image_over_the_whole_screen_replaces_what_is_below_it(
        float width,
        float alpha,
        float angle,
        bool covers
    )
    {
        CreateRect("below").At(new Vector2(0.5f), Vector2.Zero, new Vector2(10, 10)).SceneObject.AddComponent<Image>();
        var fade = CreateRect("fade").At(new Vector2(0.5f), Vector2.Zero, new Vector2(width, 720));
        fade.LocalEulerAngles = new Vector3(0, 0, angle);
        fade.SceneObject.AddComponent<CanvasGroup>().Alpha = alpha;
        fade.SceneObject.AddComponent<Image>();
        CreateRect("above").At(new Vector2(0.5f), Vector2.Zero, new Vector2(20, 20)).SceneObject.AddComponent<Image>();
        Runtime.Frame(0);
        var paint = new UiPaint();
        paint.PaintAll();

        // An image 1278 wide leaves a unit free on each side, and transparency or a turn would
        // also let something show through, so these cases must not cover.
        Assert.Equal(covers ? Color.White : null, paint.Cover);
        // A cover is not drawn as a part and drops the parts below it, so only the image above, 20
        // wide, is left.
        Assert.Equal(covers ? [20] : [10, width, 20], paint.Parts.ToArray().Select(part => part.Shape.X));
    }

    [Theory]
    [InlineData(-5, 1)]
    [InlineData(5, 0)]
    public void World_canvas_is_drawn_only_from_the_front(float cameraZ, int parts)
    {
        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, cameraZ);
        // Looks at the canvas in the origin from either side, so that only front or back differs
        // between the cases.
        camera.Transform.Forward = new Vector3(0, 0, -cameraZ);
        Canvas.Create("sign", mode: CanvasMode.World).SceneObject.AddComponent<Image>();
        Runtime.Frame(0);
        var paint = new UiPaint();
        paint.PaintAll();

        Assert.Equal(parts, paint.Parts.Length);
    }

    [Fact]
    public void Icons_stay_right_when_their_atlas_runs_full_in_the_middle_of_a_frame()
    {
        Screen.SetSize(5120, 2880);
        var icons = Resources.LoadAll<Icon>("UI/Abilities");
        var rects = icons
            .Select(icon =>
            {
                var image = CreateRect(icon.Name).SceneObject.AddComponent<Image>();
                image.Sprite = icon;
                return image.RectTransform;
            })
            .ToArray();
        var paint = new UiPaint();
        // Each pass needs the icons at a new pixel size, which fills the atlas until it has to be
        // cleared.
        for (var size = 40; size < 60; size++)
        {
            foreach (var rect in rects)
                rect.At(new Vector2(0.5f), Vector2.Zero, new Vector2(size));
            Runtime.Frame(0);
            paint.PaintAll();
            var clearCount = paint.Icons.ClearCount;
            // This screen has four pixels per unit, hence `size * 4`.
            var expected = icons.Select(icon => paint.Icons.PositionOf(icon, size * 4)).ToArray();
            Assert.Equal(
                expected,
                paint.Parts.ToArray().Select(part => new Rect(part.Shape.X, part.Shape.Y, part.Shape.Z, part.Shape.W))
            );
            // Looking up the positions must not have cleared the atlas. If it had, an icon was
            // missing after painting, and the expected positions would not be the painted ones.
            Assert.Equal(clearCount, paint.Icons.ClearCount);
        }
        // At least one clearing shows that the atlas really ran full, and the upper limit that it
        // isn't cleared in each of the 20 passes.
        Assert.InRange(paint.Icons.ClearCount, 1, 10);
    }

    [Fact]
    public void Hovering_over_a_dialog_allocates_nothing()
    {
        Services.Consent.Show();
        Input.MoveMouse(new Vector2(1280, 700));
        var paint = new UiPaint();
        // Runs long enough for one-time allocations to be over before measuring.
        for (var i = 0; i < 100; i++)
            Frame();
        // Makes sure that the pointer really is over the dialog, or the measurement would leave
        // out the hovering.
        Assert.True(Pointers.IsOverUi);
        Assert.Equal(0, Memory.AllocatedBy(100, Frame));

        void Frame()
        {
            Runtime.Frame(0.016f);
            paint.PaintAll();
        }
    }

    /// <summary>Creates a scrolling list of the given length, of which 100 units are visible.</summary>
    private ScrollArea CreateList(float y, float length)
    {
        var list = CreateRect("list").At(new Vector2(0.5f), new Vector2(0, y), new Vector2(200, 100));
        list.SceneObject.AddComponent<Mask>();
        var scroll = list.SceneObject.AddComponent<ScrollArea>();
        scroll.Content = (RectTransform)SceneObject.WithRectTransform("content", list).Transform;
        // With anchor and pivot at the top edge, `AnchoredPosition.Y` is the distance scrolled: 0
        // at the top and `length` - 100 at the bottom.
        scroll.Content.At(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(200, length)).Pivot = new Vector2(0.5f, 1);
        scroll.Content.SceneObject.AddComponent<Image>();
        return scroll;
    }

    private static T AddRow<T>(ScrollArea list, string name, float y)
        where T : Graphic
    {
        // `y` is the row's centre measured from the top of the content, so rows further down have
        // lower values.
        var rect = (RectTransform)SceneObject.WithRectTransform(name, list.Content).Transform;
        return rect.At(new Vector2(0.5f, 1), new Vector2(0, y), new Vector2(100, 50)).SceneObject.AddComponent<T>();
    }

    /// <summary>
    /// An object created below a canvas gets a `RectTransform`, which the cast relies on. Until
    /// `At` is called, the rect fills the canvas.
    /// </summary>
    private RectTransform CreateRect(string name) => (RectTransform)new SceneObject(name, _canvas.Transform).Transform;

    /// <summary>
    /// Buttons at the same place overlap, with the later one on top, which several tests use to
    /// uncover one by hiding another.
    /// </summary>
    private Button Button(string name, Vector2 position)
    {
        var rect = CreateRect(name).At(new Vector2(0.5f), position, new Vector2(100, 100));
        rect.SceneObject.AddComponent<Plate>();
        var button = rect.SceneObject.AddComponent<Button>();
        button.OnClick.AddListener(() => _received.Add(name));
        return button;
    }

    private static void Point(float x, float y, bool down)
    {
        Input.MoveMouse(new Vector2(x, y));
        Input.Set(MouseButton.Left, down);
        // Runs one frame per call, so a press and its release need two calls and are seen in
        // separate frames.
        Runtime.Frame(0.016f);
    }
}
