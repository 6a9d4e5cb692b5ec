/*
 * Drives an on-screen joystick with simulated mouse, key and touch input and checks its output,
 * its anchor and when it lets go. Point sets the pointer and runs one frame, so a sequence of
 * calls is a gesture with one sample per frame. The joystick reports its stick and anchor through
 * an event, and the last report stays in _data after the release.
 */
namespace Tests;

public sealed class MobileJoystickTests : EngineTest
{
    private readonly MobileJoystick _joystick;
    private JoystickData _data;

    public MobileJoystickTests()
    {
        // A canvas that is not laid out keeps the scale 1.
        var canvas = Canvas.Create("Canvas");
        canvas.Enabled = false;
        canvas.Transform.LocalScale = Vector3.One;
        _joystick = Authored.Make<MobileJoystick>(("usedCanvas", canvas));
        _joystick.WhilePointerTracked.AddListener(data => _data = data);
    }

    /// <summary>
    /// Twenty pixels make one unit of output. The first row pulls 50 pixels away, but the output
    /// stops at length 2, or 40 pixels. The stick ends 41.67 from the press: those 40 plus 1.67 by
    /// which the anchor was dragged along. In the last row 1.5 pixels are too few for any output,
    /// though the stick still moves.
    /// </summary>
    [Theory]
    [InlineData(130, 140, 1.2f, 1.6f, 125, 133.33f)]
    [InlineData(110, 100, 0.5f, 0, 110, 100)]
    [InlineData(101.5f, 100, 0, 0, 101.5f, 100)]
    public void Joystick_clamps_the_stick_and_drags_its_anchor(
        float x,
        float y,
        float outX,
        float outY,
        float stickX,
        float stickY
    )
    {
        Point(100, 100);
        Point(x, y);

        AssertNear(new(outX, outY), _joystick.OutputVector);
        AssertNear(new(stickX, stickY), _data.stickLocation);
    }

    [Fact]
    public void Joystick_eases_back_and_keeps_its_anchor_for_a_press_nearby()
    {
        Point(100, 100);
        Point(140, 100);
        Point(140, 100, isDown: false);
        // In the frame of the release the stick has come back only part of its 40 pixels.
        Assert.InRange(_joystick.RawMagnitude, 30, 33);
        Clock.Frames(4);
        Assert.Equal((Vector2.Zero, false), (_joystick.OutputVector, _joystick.HasInput));

        var anchor = _data.anchorLocation;
        // This press lies 30 pixels from the old anchor, which is kept. The one at 300 is too far
        // off and sets a new anchor.
        Point(130, 100);
        AssertNear(anchor, _data.anchorLocation);
        Point(130, 100, isDown: false);
        Point(300, 100);
        AssertNear(new(300, 100), _data.anchorLocation);
    }

    [Fact]
    public void Joystick_is_centered_after_keys_and_after_being_disabled_in_a_drag()
    {
        Input.Set(Key.D, true);
        Clock.Frames(1);
        Assert.Equal(Vector2.UnitX, _joystick.OutputVector);
        Input.Set(Key.D, false);
        Clock.Frames(1);
        Assert.Equal(Vector2.Zero, _joystick.OutputVector);

        Point(100, 100);
        Point(140, 100);
        _joystick.Enabled = false;
        // The release happens while the joystick is disabled, so enabling it must not resume the
        // drag.
        Point(140, 100, isDown: false);
        _joystick.Enabled = true;
        Clock.Frames(1);
        Assert.Equal((Vector2.Zero, false), (_joystick.OutputVector, _joystick.HasInput));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Drag_that_leaves_the_joystick_area_goes_on_until_its_release(bool returns)
    {
        var stopped = 0;
        _joystick.OnStoppedTracking.AddListener(() => stopped++);
        Point(100, 100);
        Point(130, 100);
        _joystick.Enabled = false;
        Point(400, 100);
        // Disabled, the joystick keeps the 1.5 of its 30 pixel pull, ignores the move to 400 and
        // does not report a stop.
        Assert.Equal((1.5f, 0), (_joystick.OutputVector.X, stopped));

        if (returns)
        {
            _joystick.Enabled = true;
            // Enabled again, the same drag goes on from the old anchor: 20 pixels up give exactly
            // 1.
            Point(100, 120);
            AssertNear(new(0, 1), _joystick.OutputVector);
            _joystick.Enabled = false;
        }
        Point(400, 100, isDown: false);

        Assert.Equal((Vector2.Zero, false, 1), (_joystick.OutputVector, _joystick.HasInput, stopped));
        // The button goes down while the joystick is disabled, so enabling it with the button held
        // must not start a drag.
        Point(400, 100);
        _joystick.Enabled = true;
        Clock.Frames(1);
        Assert.Equal((Vector2.Zero, false), (_joystick.OutputVector, _joystick.HasInput));
    }

    [Fact]
    public void Second_finger_in_the_joystick_area_does_not_disturb_a_drag()
    {
        var area = SceneObject.WithRectTransform("Area", Canvas.Create("Screen").Transform);
        area.AddComponent<Image>();
        Authored.With(area.AddComponent<MobileJoystickArea>(), "_mobileJoystick", _joystick);
        Point(100, 100);
        Point(130, 100);
        foreach (var phase in new[] { TouchPhase.Began, TouchPhase.Ended })
        {
            Input.Set(new Touch(1, new Vector2(300, 300), Vector2.Zero, phase));
            Clock.Frames(1);
        }

        // Had the second finger taken over the drag, or ended it by lifting, this move would not
        // give 1.5 upwards.
        Point(100, 130);

        Assert.True(_joystick.OutputVector.Y > 1, $"{_joystick.OutputVector}");
    }

    [Fact]
    public void Joystick_whose_object_is_hidden_in_a_drag_is_centered_at_once()
    {
        Point(100, 100);
        Point(130, 100);
        // Unlike disabling the component, hiding the object ends the drag, and without waiting for
        // a frame.
        _joystick.SceneObject.SetActive(false);
        Assert.Equal((Vector2.Zero, false), (_joystick.OutputVector, _joystick.HasInput));
    }

    [Fact]
    public void Key_stays_with_its_first_generator_until_that_one_is_destroyed()
    {
        var key = new InputKey();
        _joystick.InputKey = key;
        var first = Instantiate(_joystick.SceneObject);
        // Destroying a later generator with the same key must leave the first one registered.
        DestroyNow(Instantiate(_joystick.SceneObject));
        Assert.Same(first, InputGenerator.FindInputGenerator(key).SceneObject);

        DestroyNow(first);
        var reloaded = Instantiate(_joystick.SceneObject);
        Assert.Same(reloaded, InputGenerator.FindInputGenerator(key).SceneObject);
    }

    /// <summary>
    /// The frame length is fixed because the easing and the dragged anchor checked above depend on
    /// it.
    /// </summary>
    private static void Point(float x, float y, bool isDown = true)
    {
        Input.MoveMouse(new Vector2(x, y));
        Input.Set(MouseButton.Left, isDown);
        Runtime.Frame(1 / 60f);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.02f, $"{actual} instead of {expected}");
}
