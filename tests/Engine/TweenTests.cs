namespace Tests;

public sealed class TweenTests : EngineTest
{
    private readonly Transform _thing;

    public TweenTests()
    {
        _thing = new SceneObject("thing").Transform;
    }

    [Fact]
    public void A_tween_waits_runs_there_and_back_and_tells_its_end_once()
    {
        var ends = 0;
        Tweens
            .Move(_thing, new Vector3(10, 0, 0), 1)
            .Ease(Ease.Linear)
            .After(0.5f)
            .Loop(2, yoyo: true)
            .OnDone(() => ends++);
        Assert.Equal([0, 0, 5, 10, 5, 0, 0], Run(0.25f, 0.5f, 1f, 1.5f, 2f, 2.5f, 3f));
        Assert.Equal(1, ends);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void It_ends_silently_with_its_target_and_never_inside_the_call_that_makes_it()
    {
        var ends = 0;
        Tweens.Move(_thing, Vector3.One, 0).OnDone(() => ends++);
        Assert.Equal(0, ends);
        DestroyNow(_thing.SceneObject);
        Runtime.Frame(0.016f);
        Assert.Equal((0, 0), (ends, Tweens.Count));
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_turn()
    {
        var calls = new List<float>();
        Tweens
            .Sequence()
            .Append(Tweens.Move(_thing, new Vector3(4, 0, 0), 1).Ease(Ease.Linear))
            .Call(() => calls.Add(_thing.Position.X))
            .Wait(1)
            .Append(Tweens.Move(_thing, new Vector3(0, 0, 0), 1).Ease(Ease.Linear));
        Assert.Equal([2, 4, 4, 2, 0], Run(0.5f, 1.5f, 2f, 2.5f, 3.5f));
        Assert.Equal([4], calls);
    }

    [Fact]
    public void A_sequence_that_runs_again_starts_from_where_everything_stood_and_misses_no_call()
    {
        var other = new SceneObject("other").Transform;
        var (ends, calls) = (0, 0);
        Tweens
            .Sequence()
            .Append(Tweens.Move(_thing, new Vector3(0.3f, 0, 0), 0.3f).OnDone(() => ends++))
            .Append(Tweens.Move(other, new Vector3(8, 0, 0), 0.1f).OnDone(() => ends++))
            .Call(() => calls++)
            .Loop();
        for (var i = 1; i <= 300; i++)
        {
            Runtime.Frame(0.07f);
            if (i * 0.07 % 0.4 is > 0.05 and < 0.29)
                Assert.Equal(0, other.Position.X);
        }
        Assert.Equal((104, 52), (ends, calls));

        Tweens.StopAll(_thing);
        var stood = _thing.Position;
        Runtime.Frame(0.05f);
        Assert.Equal(stood, _thing.Position);
    }

    [Fact]
    public void There_and_back_a_sequence_passes_the_same_places()
    {
        var other = new SceneObject("other").Transform;
        Tweens
            .Sequence()
            .Append(Tweens.Move(_thing, Vector3.UnitX, 1).Ease(Ease.Linear))
            .Append(Tweens.Move(_thing, Vector3.UnitX * 3, 1).Ease(Ease.Linear))
            .Join(Tweens.Move(other, Vector3.UnitX, 1))
            .Loop(2, yoyo: true);
        Assert.Equal([0.5f, 2, 2, 0.5f, 0], Run(0.5f, 1.5f, 2.5f, 3.5f, 4));
        Assert.Equal(Vector3.Zero, other.Position);
    }

    [Fact]
    public void Completing_shows_the_end_whatever_the_delay_and_the_loops()
    {
        var ends = 0;
        foreach (var loops in new[] { 1, 3, -1 })
            Tweens.Move(_thing, Vector3.One, 0.3f).After(0.1f).Loop(loops).OnDone(() => ends++).Complete();
        Assert.Equal((3, Vector3.One), (ends, _thing.Position));
        var part = new SceneObject("part", _thing).Transform;
        _thing.Rotation = MathUtil.Euler(0, 30, 0);
        Tweens.Rotate(part, MathUtil.Euler(0, 90, 0), 1).Complete();
        Assert.True(MathUtil.Near(MathUtil.Euler(0, 60, 0), part.LocalRotation));
        Tweens.RotateLocal(part, MathUtil.Euler(0, 90, 0), 1).Complete();
        Assert.True(MathUtil.Near(MathUtil.Euler(0, 120, 0), part.Rotation));
        var sheet = SceneObject.WithRectTransform("sheet", Canvas.Create("canvas").Transform).AddComponent<Image>();
        Tweens.Fade(sheet, 0.25f, 1).Complete();
        Assert.Equal(Color.White.WithAlpha(0.25f), sheet.Color);
    }

    [Fact]
    public void A_thousand_running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 1000; i++)
            Tweens.Move(_thing, Vector3.One * i, 100);
        // Long enough for a physics step: the first one of a run sets up its own things.
        Runtime.Frame(0.05f);
        Assert.Equal(0, Memory.AllocatedBy(20, static () => Runtime.Frame(0.016f)));
    }

    /// <summary>The x of the thing at each time.</summary>
    private float[] Run(params float[] times)
    {
        var found = new List<float>();
        var frames = 0;
        foreach (var time in times)
        {
            for (; frames < (int)MathF.Round(time * 64); frames++)
                Runtime.Frame(1 / 64f);
            found.Add(MathF.Round(_thing.Position.X, 3));
        }
        return [.. found];
    }
}
