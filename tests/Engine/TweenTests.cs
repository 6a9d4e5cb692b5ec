namespace Tests;

public sealed class TweenTests
{
    private readonly Transform _thing;

    public TweenTests()
    {
        Runtime.Reset();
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
        Assert.Empty(Log.Errors);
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
    public void A_thousand_running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 1000; i++)
            Tweens.Move(_thing, Vector3.One * i, 100);
        // Long enough for a physics step: the first one of a run sets up its own things.
        Runtime.Frame(0.05f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20; i++)
            Runtime.Frame(0.016f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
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
