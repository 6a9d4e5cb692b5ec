/*
 * Plays small clips on a figure and checks where its parts stand and which events were raised
 * after simulated frames. The constructor builds the figure with one child, Arm, and an
 * AnimationPlayer. Clip makes linear curves of one second, so each expected position can be worked
 * out by hand. Callbacks add names to _received, whose order and length show what was raised and
 * how often.
 */
namespace Tests;

public sealed class AnimationTests : EngineTest
{
    private readonly SceneObject _character;
    private readonly Transform _arm;
    private readonly AnimationPlayer _player;
    private readonly List<string> _received = [];

    public AnimationTests()
    {
        _character = new SceneObject("figure");
        _arm = new SceneObject("Arm", _character.Transform).Transform;
        // The clips here move only x, so a y that stays 1 shows that the rest pose is kept.
        _arm.LocalPosition = new Vector3(0, 1, 0);
        _player = _character.AddComponent<AnimationPlayer>();
    }

    [Fact]
    public void Clip_animates_its_curves_and_leaves_other_values_at_the_rest_pose()
    {
        _player.Play(Clip("lift", loops: false, 0, 2));
        Runtime.Frame(0.05f);
        // After 0.05 of one second, the way from 0 to 2 has reached 0.1.
        Assert.Equal(0.1f, _arm.LocalPosition.X, 4);
        Assert.Equal(1, _arm.LocalPosition.Y);
        // Another 1.5 seconds run past the end, where the clip must hold its last value.
        Frames(30, 0.05f);
        Assert.Equal(2, _arm.LocalPosition.X);
    }

    [Fact]
    public void Cross_fade_blends_two_clips_and_the_faded_state_is_reused_from_the_start()
    {
        var low = Clip("low", loops: true, 1, 1);
        var high = Clip("high", loops: true, 3, 3);
        var first = _player.Play(low);
        Runtime.Frame(0.05f);
        _player.Play(high, fadeDuration: 0.1f);
        Runtime.Frame(0.05f);
        // Half of the fade has passed: (1 + 3) / 2 = 2. The next frame completes it.
        Assert.Equal(2, _arm.LocalPosition.X, 3);
        Runtime.Frame(0.05f);
        Assert.Equal(3, _arm.LocalPosition.X, 3);
        Assert.Equal(0, first.Weight);
        // The faded state is used again instead of a new one, and its time goes back to 0.
        Assert.Same(first, _player.Play(low));
        Assert.Equal(0, first.NormalizedTime);
    }

    [Fact]
    public void Events_are_raised_every_loop_and_the_end_event_once_per_playback()
    {
        var state = _player.Play(Clip("step", loops: true, 0, 1));
        state.Events = new AnimationEvents([new("start", 0), new("foot", 0.5f)]);
        state.Events.SetCallback(0, () => _received.Add("start"));
        state.Events.SetCallback(1, () => _received.Add("foot"));
        state.Events.End += () => _received.Add("end");
        // 1.9 seconds, plus one frame to raise the events of the last advance.
        Frames(20, 0.095f);
        Runtime.Frame(0);
        // In 1.9 seconds the clip starts at 0 and 1 and reaches its middle at 0.5 and 1.5. The end
        // event comes once, after the start of the second loop.
        Assert.Equal(["start", "foot", "start", "end", "foot"], _received);
        state.Stop();
        Assert.Equal((0, 0), (state.Weight, state.NormalizedTime));
        Runtime.Frame(0.05f);
        Assert.Equal(5, _received.Count);
    }

    [Fact]
    public void Events_at_the_start_and_the_end_of_a_clip_are_raised_once_even_at_infinite_speed()
    {
        var state = _player.Play(Clip("hit", loops: false, 0, 1));
        state.Events = new AnimationEvents([new("start", 0), new("end", 1)]);
        state.Events.SetCallback(0, () => _received.Add("start"));
        state.Events.SetCallback(1, () => _received.Add("end"));
        Runtime.Frame(0.05f);
        Assert.Equal(["start"], _received);
        state.Speed = float.PositiveInfinity;
        // The first frame jumps to the end, and the other two must not raise the event again.
        Frames(3, 0.05f);
        Assert.Equal(["start", "end"], _received);

        // A loop has no end to stop at, so infinite speed or a huge time could turn into NaN when
        // wrapped and spread to the arm. Both the state's and the player's speed are tried.
        var spin = _player.Play(Clip("spin", loops: true, 0, 1));
        spin.Speed = float.PositiveInfinity;
        Frames(3, 0.05f);
        (spin.Speed, spin.NormalizedTime) = (1, float.MaxValue);
        Frames(3, 0.05f);
        (_player.Speed, spin.NormalizedTime) = (float.PositiveInfinity, 0);
        Frames(3, 0.05f);
        Assert.True(float.IsFinite(_arm.LocalPosition.X));
    }

    [Theory]
    [InlineData(0f, true)]
    [InlineData(0.5f, false)]
    public void State_that_is_no_longer_visible_raises_nothing(float fade, bool hasPlayed)
    {
        _player.Play(Clip("idle", loops: true, 0, 0));
        var cut = _player.Play(Clip("attack", loops: false, 0, 1), fadeDuration: 0.2f);
        cut.Events = new AnimationEvents([new("hit", 0.5f)]);
        cut.Events.SetCallback(0, () => _received.Add("hit"));
        cut.Events.End = () => _received.Add("end");
        // With three frames, the attack is partly visible at 0.15 seconds, before its hit at 0.5,
        // and is cut by a fade of 0. With none, its weight is still 0, so it must go at once
        // although the next clip fades in.
        Frames(hasPlayed ? 3 : 0, 0.05f);

        var next = _player.Play(Clip("stagger", loops: false, 2, 2), fade);
        Assert.False(cut.IsPlaying);
        Assert.Equal(hasPlayed ? 1 : 0, next.Weight);
        // Runs 1.5 seconds, past the times at which the hit and the end would have come.
        Frames(30, 0.05f);
        Assert.Empty(_received);
    }

    [Fact]
    public void Event_callback_can_replay_the_state_add_a_layer_or_destroy_its_object()
    {
        var state = _player.Play(Clip("attack", loops: false, 0, 1));
        state.Events = new AnimationEvents([new("hit", 0.9f), new("late", 0.95f)]);
        state.Events.SetCallback(
            0,
            () =>
            {
                _received.Add("hit");
                // Only the first hit replays the clip, which would otherwise never end. The replay
                // must also drop the late event of the first run, even if the same frame had
                // passed it.
                if (_received.Count == 1)
                    _player.Play(((ClipState)state).Clip, 0, FadeMode.FromStart);
                // Reaching for a new layer here changes the player's layers while it is raising
                // events.
                _player.Layers[2].Play(new ClipTransition(Clip("wave", loops: true, 0, 0)));
            }
        );
        state.Events.SetCallback(1, () => _received.Add("late"));
        state.Events.End = () =>
        {
            _received.Add("end");
            // The remaining frames must run on without the destroyed figure.
            DestroyNow(_character);
        };
        Frames(40, 0.1f);
        Assert.Equal(["hit", "hit", "late", "end"], _received);
    }

    [Fact]
    public void Non_looping_state_stops_at_one_and_raises_its_end_event_while_fading_out()
    {
        var state = _player.Play(Clip("attack", loops: false, 0, 1));
        state.Events.End += () => _received.Add("end");
        // Stops at 0.9 seconds, just before the end. The four frames after the fade begins pass it
        // at 1.26, while the attack still has weight.
        Frames(10, 0.09f);
        _player.Play(Clip("idle", loops: true, 0, 0), fadeDuration: 1);
        Frames(4, 0.09f);
        Assert.Equal(1, state.NormalizedTime);
        Assert.Equal(["end"], _received);
    }

    [Fact]
    public void Mixers_weight_their_clips_by_the_parameter()
    {
        var mixer = (LinearMixerState)
            _player.Play(
                new LinearMixerTransition(
                    new(Clip("stand", loops: true, 0, 0), 0),
                    new(Clip("walk", loops: true, 4, 4), 2),
                    new(Clip("run", loops: true, 10, 10), 5)
                )
            );
        // The clips sit at 0, 2 and 5, and the two neighbors share the weight: 3.5 is halfway
        // between 2 and 5 and gives (4 + 10) / 2 = 7. Beyond the last, 9 stays at 10.
        foreach (var (speed, expected) in new[] { (0f, 0f), (1f, 2f), (2f, 4f), (3.5f, 7f), (9f, 10f) })
        {
            mixer.Parameter = speed;
            Runtime.Frame(0.01f);
            Assert.Equal(expected, _arm.LocalPosition.X, 3);
        }

        var plane = (Vector2MixerState)
            _player.Play(
                new Vector2MixerTransition(
                    new(Clip("middle", loops: true, 0, 0), Vector2.Zero),
                    new(Clip("ahead", loops: true, 6, 6), Vector2.UnitY),
                    new(Clip("right", loops: true, 2, 2), Vector2.UnitX)
                )
                {
                    FadeDuration = 0,
                }
            );
        // Halfway between middle and ahead gives (0 + 6) / 2 = 3, with nothing from right.
        plane.Parameter = new Vector2(0, 0.5f);
        Runtime.Frame(0.01f);
        Assert.Equal(3, _arm.LocalPosition.X, 3);
    }

    [Fact]
    public void Masked_layer_animates_only_its_parts()
    {
        var leg = new SceneObject("Leg", _character.Transform).Transform;
        _player.Play(Clip("walk", loops: true, 1, 1, "Arm:at.x", "Leg:at.x"));
        _player.Layers[1].Mask = BoneMask.Of("Arm");
        _player
            .Layers[1]
            .Play(new ClipTransition(Clip("wave", loops: true, 5, 5, "Arm:at.x", "Leg:at.x")) { FadeDuration = 0 });
        Runtime.Frame(0.01f);
        Assert.Equal((5, 1), (_arm.LocalPosition.X, leg.LocalPosition.X));
        // The layer covers the arm by half: 1 + (5 - 1) * 0.5 = 3. The leg lies outside the mask
        // and keeps the base layer's 1.
        _player.Layers[1].Weight = 0.5f;
        Runtime.Frame(0.01f);
        Assert.Equal((3, 1), (_arm.LocalPosition.X, leg.LocalPosition.X));

        (_player.Layers[1].Weight, _player.Layers[1].TemporaryMask) = (1, BoneMask.Of("Leg"));
        Runtime.Frame(0.01f);
        Assert.Equal(5, leg.LocalPosition.X, 3);
        // Playing again ends the temporary mask, so the layer moves the arm once more.
        _player.Layers[1].Play(_player.Layers[1].Current!);
        Runtime.Frame(0.01f);
        Assert.Equal(5, _arm.LocalPosition.X, 3);
    }

    [Fact]
    public void Layer_that_fades_in_blends_a_new_part_with_its_rest_pose()
    {
        _player.Layers[1].Weight = 0.5f;
        _player.Layers[1].Play(new ClipTransition(Clip("wave", loops: true, 2, 2)) { FadeDuration = 0 });
        Runtime.Frame(0.01f);
        // No other layer moves the arm, so half the weight blends 2 with the resting x of 0. The
        // values without a curve stay as they were.
        Assert.Equal((new(1, 1, 0), Vector3.One), (_arm.LocalPosition, _arm.LocalScale));
    }

    [Fact]
    public void Playing_and_blending_allocate_nothing()
    {
        _player.Play(Clip("walk", loops: true, 0, 1));
        // The fade lasts 50 seconds, so both clips are still blending after the 0.8 seconds of
        // warm-up below. The warm-up keeps one-time allocations out of the measurement.
        _player.Play(Clip("run", loops: true, 1, 2), fadeDuration: 50);
        Frames(50, 0.016f);
        Assert.Equal(0, Memory.AllocatedBy(500, static () => Runtime.Frame(0.016f)));
    }

    /// <summary>
    /// Every target gets the same curve, running from one value at 0 to the other at 1. Equal
    /// values give a constant pose, which makes blends easy to check. Without targets, the clip
    /// moves the arm's x.
    /// </summary>
    private static AnimationClip Clip(string name, bool loops, float from, float to, params string[] targets) =>
        AnimationClip.Create(
            name,
            loops,
            (targets.Length > 0 ? targets : ["Arm:at.x"])
                .Select(target => (target, AnimationCurve.Linear(0, from, 1, to)))
                .ToArray()
        );
}
