/*
 * Feeds key, touch, stick and mouse input to Input, steps the engine with Runtime.Frame and checks
 * what that frame reports. Input set between frames shows up at the next Runtime.Frame, so each
 * test sets first, then steps, then asserts.
 */
namespace Tests;

public sealed class InputTests : EngineTest
{
    [Fact]
    public void Presses_shorter_than_a_frame_are_delivered_over_successive_frames()
    {
        Input.Set(Key.Space, true);
        Input.Set(Key.Space, false);
        Input.Set(Key.Space, true);
        // Three changes are waiting here, and each frame takes one: press, release, press. The
        // fourth frame finds none left, so the key is still down but WasPressed has gone back to
        // false.
        Runtime.Frame(0.02f);
        Assert.Equal((true, true, false), State());
        Runtime.Frame(0.02f);
        Assert.Equal((false, false, true), State());
        Runtime.Frame(0.02f);
        Assert.Equal((true, true, false), State());
        Runtime.Frame(0.02f);
        Assert.Equal((true, false, false), State());

        static (bool, bool, bool) State() =>
            (Input.IsDown(Key.Space), Input.WasPressed(Key.Space), Input.WasReleased(Key.Space));
    }

    [Fact]
    public void First_touch_acts_as_the_mouse_and_passes_through_all_phases()
    {
        Input.Set(new Touch(0, new Vector2(10, 20), default, TouchPhase.Began));
        Input.Set(new Touch(0, new Vector2(14, 20), default, TouchPhase.Ended));
        Runtime.Frame(0.02f);
        Assert.Equal(TouchPhase.Began, Assert.Single(Input.Touches).Phase);
        Assert.True(Input.WasPressed(MouseButton.Left));
        Runtime.Frame(0.02f);
        // The delta is the difference between the two positions, 14 - 10 = 4 on X.
        Assert.Equal((new Vector2(4, 0), TouchPhase.Ended), (Input.Touches[0].DeltaPosition, Input.Touches[0].Phase));
        Assert.True(Input.WasReleased(MouseButton.Left));
        Runtime.Frame(0.02f);
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void ReleaseAll_clears_keys_and_sticks()
    {
        Input.Set(Key.D, true);
        Input.LeftStick = new Vector2(0, 1);
        Runtime.Frame(0.02f);
        // The key drives one axis and the stick the other, so clearing just one source would leave
        // a 1 behind.
        Assert.Equal((1, 1), (Input.Horizontal, Input.Vertical));
        Input.ReleaseAll();
        Runtime.Frame(0.02f);
        Assert.Equal((0, 0), (Input.Horizontal, Input.Vertical));
    }

    /// <summary>Otherwise the badges on buttons would flicker between keys and the gamepad's buttons.</summary>
    [Fact]
    public void A_worn_stick_at_rest_does_not_count_as_using_the_gamepad()
    {
        foreach (var (deflection, isUsed) in new[] { (0.3f, false), (0.6f, true) })
        {
            // Moving the mouse takes use away from the gamepad, so each case starts from the same
            // state.
            Input.MoveMouse(Input.MousePosition + new Vector2(50, 0));
            Input.LeftStick = new Vector2(deflection, 0);
            Runtime.Frame(0.02f);
            Assert.Equal(isUsed, Input.IsGamepadInUse);
        }
    }
}
