/*
 * Tests single tweens and sequences by stepping the engine and looking at the values they set.
 * `Run` samples the X position of `_target` at given times, so the expected arrays read as a
 * timeline. Other tests call `Complete`, which jumps to the end without a frame, or count the
 * `OnDone` callbacks to find missed and doubled ones. Several tweens call `Complete` from their
 * own update, where the engine is still in the middle of processing them.
 */
namespace Tests;

public sealed class TweenTests : EngineTest
{
    private readonly Transform _target;

    public TweenTests()
    {
        _target = new SceneObject("thing").Transform;
    }

    [Fact]
    public void Delayed_yoyo_tween_plays_forward_and_back_and_completes_once()
    {
        var ends = 0;
        Tweens
            .Move(_target, new Vector3(10, 0, 0), 1)
            .Ease(Ease.Linear)
            .After(0.5f)
            .Loop(2, yoyo: true)
            .OnDone(() => ends++);
        // The delay lasts until 0.5 s, the way out until 1.5 s and the way back until 2.5 s, hence
        // 5 at both 1 s and 2 s.
        Assert.Equal([0, 0, 5, 10, 5, 0, 0], Run(0.25f, 0.5f, 1f, 1.5f, 2f, 2.5f, 3f));
        Assert.Equal(1, ends);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void Tween_never_completes_on_creation_and_ends_without_a_callback_when_its_target_is_destroyed()
    {
        var ends = 0;
        // Even with no duration, the tween must not finish inside `Move`, because `OnDone` is
        // attached only after that call returns.
        Tweens.Move(_target, Vector3.One, 0).OnDone(() => ends++);
        Assert.Equal(0, ends);
        DestroyNow(_target.SceneObject);
        Runtime.Frame(0.016f);
        Assert.Equal((0, 0), (ends, Tweens.Count));
    }

    [Fact]
    public void Sequence_runs_its_tweens_in_order()
    {
        var calls = new List<float>();
        Tweens
            .Sequence()
            .Append(
                Tweens
                    .Move(_target, new Vector3(4, 0, 0), 1)
                    .Ease(Ease.Linear)
                    .OnDone(() => calls.Add(_target.Position.X))
            )
            .Wait(1)
            .Append(Tweens.Move(_target, new Vector3(0, 0, 0), 1).Ease(Ease.Linear));
        // The first move ends at 1 s, the wait holds X at 4 until 2 s, and the second move is
        // halfway at 2.5 s.
        Assert.Equal([2, 4, 4, 2, 0], Run(0.5f, 1.5f, 2f, 2.5f, 3.5f));
        // The callback saw X = 4, so the end value is applied before `OnDone` runs.
        Assert.Equal([4], calls);
    }

    [Fact]
    public void Looping_sequence_rewinds_its_tweens_and_misses_no_callback()
    {
        var other = new SceneObject("other").Transform;
        var ends = 0;
        Tweens
            .Sequence()
            .Append(Tweens.Move(_target, new Vector3(0.3f, 0, 0), 0.3f).OnDone(() => ends++))
            .Append(Tweens.Move(other, new Vector3(8, 0, 0), 0.1f).OnDone(() => ends++))
            .Loop();
        for (var i = 1; i <= 300; i++)
        {
            Runtime.Frame(0.07f);
            // The first 0.3 s of each 0.4 s loop belong to `_target`, so `other` must be back at
            // its start by then. The narrower limits leave room for rounding.
            if (i * 0.07 % 0.4 is > 0.05 and < 0.29)
                Assert.Equal(0, other.Position.X);
        }
        // 300 frames of 0.07 s make 21 s, or 52.5 loops. The 52 full loops give two callbacks
        // each, and the last half loop is still within its first tween.
        Assert.Equal(104, ends);

        // The sequence is 0.2 s into a move of 0.3 s, so the target would visibly move on if it
        // weren't stopped.
        Tweens.StopAll(_target);
        var stoppedAt = _target.Position;
        Runtime.Frame(0.05f);
        Assert.Equal(stoppedAt, _target.Position);
    }

    [Fact]
    public void Yoyo_sequence_retraces_the_same_positions()
    {
        var other = new SceneObject("other").Transform;
        Tweens
            .Sequence()
            .Append(Tweens.Move(_target, Vector3.UnitX, 1).Ease(Ease.Linear))
            .Append(Tweens.Move(_target, Vector3.UnitX * 3, 1).Ease(Ease.Linear))
            .Join(Tweens.Move(other, Vector3.UnitX, 1))
            .Loop(2, yoyo: true);
        // Forward takes 2 s: X is 0.5 at 0.5 s and halfway from 1 to 3 at 1.5 s. The way back
        // passes the same values in reverse order.
        Assert.Equal([0.5f, 2, 2, 0.5f, 0], Run(0.5f, 1.5f, 2.5f, 3.5f, 4));
        Assert.Equal(Vector3.Zero, other.Position);
    }

    [Fact]
    public void Complete_jumps_to_the_end_regardless_of_delay_and_loops()
    {
        var ends = 0;
        // Even the endless loop (-1) completes, and each tween reports its end exactly once.
        foreach (var loops in new[] { 1, 3, -1 })
            Tweens.Move(_target, Vector3.One, 0.3f).After(0.1f).Loop(loops).OnDone(() => ends++).Complete();
        Assert.Equal((3, Vector3.One), (ends, _target.Position));
        var child = new SceneObject("part", _target).Transform;
        _target.Rotation = MathUtil.Euler(0, 30, 0);
        Tweens.Rotate(child, MathUtil.Euler(0, 90, 0), 1).Complete();
        // `Rotate` aims at a world rotation, so under a parent turned by 30 degrees, 90 becomes a
        // local 60. `RotateLocal` to 90 then gives 120 in the world.
        Assert.True(MathUtil.Near(MathUtil.Euler(0, 60, 0), child.LocalRotation));
        Tweens.RotateLocal(child, MathUtil.Euler(0, 90, 0), 1).Complete();
        Assert.True(MathUtil.Near(MathUtil.Euler(0, 120, 0), child.Rotation));
        var image = SceneObject.WithRectTransform("image", Canvas.Create("canvas").Transform).AddComponent<Image>();
        Tweens.Fade(image, 0.25f, 1).Complete();
        Assert.Equal(Color.White.WithAlpha(0.25f), image.Color);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Tween_can_complete_itself_or_its_sequence_from_its_own_update(int loops)
    {
        var (ends, last) = (0, 0f);
        Tween? whole = null;
        var part = Tweens.Float(
            _target,
            0,
            1,
            1,
            value =>
            {
                last = value;
                // Completing sets the value to 1, which enters this callback again and calls
                // `Complete` once more; the end must still be reported only once.
                if (value > 0.3f)
                    whole!.Complete();
            }
        );
        whole = part.Loop(loops).OnDone(() => ends++);
        Run(1);
        Assert.Equal((1, 1), (ends, last));

        last = 0;
        part = Tweens.Float(
            _target,
            0,
            1,
            1,
            value =>
            {
                if (value > 0.3f)
                    whole.Complete();
            }
        );
        whole = Tweens
            .Sequence()
            .Append(part)
            .Join(Tweens.Float(_target, 0, 1, 1, value => last = value))
            .Loop(loops)
            .OnDone(() => ends++);
        // The part completes the whole sequence from inside, so the joined tween must be brought
        // to its end value too. `ends` carries on from the first half, hence 2.
        Run(2);
        Assert.Equal((2, 1), (ends, last));
    }

    [Fact]
    public void Part_of_a_sequence_that_completes_itself_ends_once_in_each_loop_and_stays_at_its_end()
    {
        var (ends, last, seen) = (0, 0f, new List<float>());
        // Assigned before the real value because the callback below captures the variable.
        Tween part = null!;
        part = Tweens
            .Float(
                _target,
                0,
                1,
                1,
                value =>
                {
                    last = value;
                    if (value > 0.3f)
                        part.Complete();
                }
            )
            .OnDone(() => ends++);
        Tweens.Sequence().Append(part).Join(Tweens.Float(_target, 0, 1, 1, _ => seen.Add(last))).Loop(2);
        Run(3);

        Assert.Equal(2, ends);
        Assert.Equal(1, last);
        // The joined tween notes `last` in each frame. Had the part run on after completing
        // itself, values between 0.3 and 1 would appear here.
        Assert.DoesNotContain(seen, value => value is > 0.3f and < 1);
    }

    [Fact]
    public void Later_tween_of_a_sequence_starts_from_the_result_of_the_earlier_ones()
    {
        var image = SceneObject.WithRectTransform("image", Canvas.Create("canvas").Transform).AddComponent<Image>();
        Tweens.Sequence().Append(Tweens.Color(image, Color.Black, 1)).Append(Tweens.Fade(image, 0.5f, 1)).Complete();
        // The fade changes only alpha, so black shows that it started from the colour the first
        // tween had reached and not from the white at creation.
        Assert.Equal(Color.Black.WithAlpha(0.5f), image.Color);

        foreach (var axis in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
        {
            _target.LocalRotation = Quaternion.Identity;
            Tweens
                .Sequence()
                .Append(Tweens.Spin(_target, axis * 100, 1))
                .Append(Tweens.Spin(_target, axis * 100, 1))
                .Complete();
            // The second spin has to add to the first: two turns of 100 degrees make 200.
            Assert.True(MathUtil.Near(MathUtil.Euler(axis * 200), _target.LocalRotation));
        }
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        // Tweens of 100 s are still running during the measurement, so no ending is included in
        // it.
        for (var i = 0; i < 1000; i++)
            Tweens.Move(_target, Vector3.One * i, 100);
        // Long enough for a physics step, since the first step allocates once.
        Runtime.Frame(0.05f);
        Assert.Equal(0, Memory.AllocatedBy(20, static () => Runtime.Frame(0.016f)));
    }

    /// <summary>The target's X position at each of the given times.</summary>
    private float[] Run(params float[] times)
    {
        var found = new List<float>();
        var frames = 0;
        foreach (var time in times)
        {
            // `frames` carries over from one time to the next, so the times must ascend: 0.25 s is
            // 16 frames, and 0.5 s then adds 16 more. Steps of 1/64 s are exact in binary and add
            // up without rounding errors.
            for (; frames < (int)MathF.Round(time * 64); frames++)
                Runtime.Frame(1 / 64f);
            found.Add(MathF.Round(_target.Position.X, 3));
        }
        return [.. found];
    }
}
