namespace Tests;

public sealed class InputTests : EngineTest
{
    [Fact]
    public void A_press_shorter_than_a_frame_is_seen_whole()
    {
        Input.Set(Key.Space, true);
        Input.Set(Key.Space, false);
        Input.Set(Key.Space, true);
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
    public void A_first_finger_acts_as_the_mouse_and_passes_through_its_phases()
    {
        Input.Set(new Touch(0, new Vector2(10, 20), default, TouchPhase.Began));
        Input.Set(new Touch(0, new Vector2(14, 20), default, TouchPhase.Ended));
        Runtime.Frame(0.02f);
        Assert.Equal(TouchPhase.Began, Assert.Single(Input.Touches).Phase);
        Assert.True(Input.WasPressed(MouseButton.Left));
        Runtime.Frame(0.02f);
        Assert.Equal((new Vector2(4, 0), TouchPhase.Ended), (Input.Touches[0].DeltaPosition, Input.Touches[0].Phase));
        Assert.True(Input.WasReleased(MouseButton.Left));
        Runtime.Frame(0.02f);
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void Losing_the_keyboard_lets_go_of_every_key()
    {
        Input.Set(Key.D, true);
        Input.LeftStick = new Vector2(0, 1);
        Runtime.Frame(0.02f);
        Assert.Equal((1, 1), (Input.Horizontal, Input.Vertical));
        Input.ReleaseAll();
        Runtime.Frame(0.02f);
        Assert.Equal((0, 0), (Input.Horizontal, Input.Vertical));
    }
}
