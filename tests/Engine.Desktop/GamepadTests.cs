/*
 * Checks how PadReader turns the raw states of several gamepads into what Input reports. Play
 * hands one pad's state to the reader and then runs a frame, after which Input is read. The reader
 * remembers earlier updates, so each expectation depends on the calls before it in the same test.
 */
using Engine.Desktop;

namespace Tests;

public sealed class GamepadTests : EngineTest
{
    /// <summary>
    /// Each button is one bit, so states combine with |, as in South | East.
    /// </summary>
    private const int South = 1 << (int)PadButton.South;
    private const int East = 1 << (int)PadButton.East;
    private readonly PadReader _pads = new();

    /// <summary>
    /// The zone ends at 0.15 and the rest is stretched to the full range: (0.575 - 0.15) / 0.85 =
    /// 0.5.
    /// </summary>
    [Theory]
    [InlineData(0.15f, 0)]
    [InlineData(0.16f, 0.0118f)]
    [InlineData(0.575f, 0.5f)]
    [InlineData(-1, -1)]
    public void Stick_moves_smoothly_from_the_edge_of_its_dead_zone_to_its_end(float position, float expected) =>
        Assert.Equal(expected, PadReader.WithoutDeadZone(new Vector2(0, position)).Y, 4);

    /// <summary>
    /// Each row holds the input, then the expected button and stick. When the window returns to the
    /// front in row five, the stick steers at once, but South stays up until row six releases it
    /// and row seven presses it again.
    /// </summary>
    [Fact]
    public void Only_the_window_in_front_is_played_and_a_held_button_counts_after_its_release()
    {
        (int Buttons, float Stick, bool IsInFront, bool IsDown, float Vertical)[] frames =
        [
            (South, 1, true, true, 1),
            (South, 1, false, false, 0),
            (0, 0, false, false, 0),
            (South, 1, false, false, 0),
            (South, 1, true, false, 1),
            (0, 1, true, false, 1),
            (South, 0, true, true, 0),
        ];
        foreach (var frame in frames)
        {
            Play(0, frame.Buttons, frame.Stick, frame.IsInFront);
            Assert.Equal((frame.IsDown, frame.Vertical), (Input.IsDown(PadButton.South), Input.Vertical));
        }
    }

    [Fact]
    public void Gamepad_that_was_used_last_plays()
    {
        Play(0, South);
        // A stick at 0.4 is too weak to take over from pad 0.
        Play(1, stick: 0.4f);
        Assert.Equal((true, 0), (Input.IsDown(PadButton.South), Input.Vertical));
        Play(1, stick: 1);
        Assert.Equal((false, 1), (Input.IsDown(PadButton.South), Input.Vertical));
        // South was down on pad 0 all along, so this is no new press and pad 1 keeps playing.
        Play(0, South, stick: 0.4f);
        Assert.Equal((false, 1), (Input.IsDown(PadButton.South), Input.Vertical));
        // East is new and brings pad 0 back, but the South held since before does not count.
        Play(0, South | East, stick: 0.15f);
        Assert.Equal((false, true), (Input.IsDown(PadButton.South), Input.IsDown(PadButton.East)));
        Assert.Equal(0, Input.Vertical);
    }

    [Fact]
    public void Unplugged_gamepad_lets_go_and_steers_on_once_reconnected()
    {
        Play(0, South, stick: 1);
        _pads.Disconnect(0);
        Runtime.Frame(0.02f);
        Assert.Equal((false, 0), (Input.IsDown(PadButton.South), Input.Vertical));

        // The stick works at once, while the held South needs a release first.
        Play(0, South, stick: 1);
        Assert.Equal((false, 1), (Input.IsDown(PadButton.South), Input.Vertical));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void Gamepad_that_the_system_lists_twice_presses_each_button_once(int first, int second)
    {
        var presses = 0;
        for (var i = 0; i < 3; i++)
        {
            foreach (var buttons in (int[])[South, 0])
            {
                // Both entries report the same press before any frame runs, in either order. Three
                // rounds of press and release must count three presses, not six.
                _pads.Update(first, new PadState(buttons, Vector2.Zero), isInFront: true);
                _pads.Update(second, new PadState(buttons, Vector2.Zero), isInFront: true);
                for (var frame = 0; frame < 4; frame++)
                {
                    Runtime.Frame(0.02f);
                    presses += Input.WasPressed(PadButton.South) ? 1 : 0;
                }
            }
        }
        Assert.Equal(3, presses);
    }

    private void Play(int pad, int buttons = 0, float stick = 0, bool isInFront = true)
    {
        _pads.Update(pad, new PadState(buttons, new Vector2(0, stick)), isInFront);
        Runtime.Frame(0.02f);
    }
}
