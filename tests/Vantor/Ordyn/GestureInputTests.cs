/*
 * Feeds one scripted mouse gesture, frame by frame, to a drag reader, a swipe reader and a
 * touch-down reader, and compares all three with a table. The runtime frame must run before the
 * readers are updated, so that they see the input of the same frame.
 */
namespace Tests;

public sealed class GestureInputTests : EngineTest
{
    [Fact]
    public void Readers_follow_one_gesture_from_press_to_release()
    {
        Screen.SetSize(1080, 1920);
        var (drag, swipe, down) = (Authored.Make<DragInput>(), Authored.Make<SwipeInput>(), new TouchDownInput());
        var swipes = new List<SwipeInput.Data>();
        swipe.onSwipeEnd += swipes.Add;
        (float X, bool IsDown, float Drag, bool IsTouchDown, TouchPhase Phase)[] frames =
        [
            (100, true, 0, true, TouchPhase.Began),
            (130, true, 10, false, TouchPhase.Stationary),
            (130, true, 0, false, TouchPhase.Stationary),
            (500, false, 0, false, TouchPhase.Ended),
            (700, true, 0, true, TouchPhase.Began),
        ];

        foreach (var frame in frames)
        {
            Input.MoveMouse(new Vector2(frame.X, 50));
            Input.Set(MouseButton.Left, frame.IsDown);
            Runtime.Frame(1 / 60f);
            drag.UpdateAll();
            swipe.UpdateSwipe();
            down.Update();
            // The move from 100 to 130 gives a drag of 10 on this screen, and its phase is still
            // Stationary.
            Assert.Equal(
                (frame.Drag, frame.IsTouchDown, frame.Phase),
                (drag.DeltaVector.X, down.IsTouchdown, Assert.Single(TouchSimulator.GetTouches()).Phase)
            );
        }

        var only = Assert.Single(swipes);
        // The release at 500 adds no point to the swipe, though it counts for the duration: three
        // frames from press to release.
        Assert.Equal([new(100, 50), new(130, 50)], only.Points);
        Assert.Equal((Vector2.UnitX, 30), (only.OriginToEndDirection, only.OriginToEndDistance));
        Assert.Equal(3 / 60f, only.SwipeDuration, 0.001f);
    }
}
