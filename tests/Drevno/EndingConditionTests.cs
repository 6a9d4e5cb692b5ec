using Drevno;

namespace Tests;

public sealed class EndingConditionTests : WorkshopTest
{
    private const string Quick = """ "Duration": 0.2 """;
    private const string Never = """ "Duration": 99 """;
    private const string Fail = """, "Type": "Fail" """;

    private readonly GameConditionManager _manager;

    public EndingConditionTests() =>
        _manager = Make<GameConditionManager>(
            """ "CompleteEvent": "Galleries/Parts/Workshop/Assets/Won", "FailEvent": "Galleries/Parts/Workshop/Assets/Lost" """
        );

    [Theory]
    [InlineData(Quick, Quick + Fail, true, false)]
    [InlineData(Never, Quick + Fail, false, true)]
    [InlineData(Never, Quick, false, false)]
    [InlineData(Never, Quick + """, "Importance": "Important" """, true, false)]
    [InlineData(Quick + Fail, Quick + Fail, false, false)]
    [InlineData(Quick, Quick + """, "AutoActivate": false """, false, false)]
    public void Two_timers_decide_the_outcome(string first, string second, bool isWon, bool isLost)
    {
        Make<EC_Timer>(first);
        Make<EC_Timer>(second);
        Run(1);
        Assert.Equal((isWon, isLost, isWon || isLost), (_manager.IsCompleted, _manager.IsFailed, _manager.IsEnded));
    }

    [Fact]
    public void A_throwing_callback_runs_once_and_the_event_is_still_raised()
    {
        var raises = 0;
        _manager.OnComplete += () => throw new InvalidOperationException("broken");
        _manager.CompleteEvent.AddInstantListener(_ => raises++);
        Make<EC_Timer>(Quick);
        Run(1);
        Assert.Equal(1, raises);
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Progress_is_the_mean_and_a_listener_waits_for_all_its_conditions()
    {
        FillPools(marbles: 2);
        var listener = Make<ECListener_EngineEvent>(
            """ "EndingCondition": [".:EC_EventCount", ".:EC_Spawnable"], "Event": [{ "on": ".", "call": "SetActive", "with": false }] """,
            """
            "EC_EventCount": { "Target": 2, "Event": "Galleries/Parts/Workshop/Assets/Landed", "DecreaseEvent": "Galleries/Parts/Workshop/Assets/Rang" },
            "EC_Spawnable": { "treshHold": 1, "SpesificPoolable": true, "PoolableName": "Marble" },
            """
        );
        var count = listener.GetComponent<EC_EventCount>()!;
        foreach (var raised in new[] { count.Event, count.DecreaseEvent!, count.Event, count.Event })
            raised.Raise(null);
        Frames(1);
        Pools.GetObject("Marble");
        Run(0.3f);
        Assert.Equal((0.75f, true), (_manager.SuccessPercantage, listener.SceneObject.ActiveSelf));

        Pools.GetObject("Marble");
        Run(0.3f);
        Assert.Equal((true, false), (_manager.IsCompleted, listener.SceneObject.ActiveSelf));
    }

    [Fact]
    public void Color_fade_starts_from_the_color_that_each_renderer_shows()
    {
        var listener = Make<ECListener_ChangeMatColor>(
            """ "Renderers": [".", "./Red"], "NameParameter": "_BaseColor", "TargetColor": "#00FF00" """,
            """ "Block": {}, """,
            """ "Red": { "components": { "Block": { "_color": "#FF0000" } } } """
        );
        Frames(1);
        Assert.Equal([Color.White, new(1, 0, 0)], listener.Renderers.Select(renderer => renderer.SharedMaterial.Color));
        listener.OnTotalCompleted();
        Run(1.5f);
        Assert.All(
            listener.Renderers,
            renderer => Assert.True(renderer.SharedMaterial.Color is { R: < 0.1f, G: > 0.9f, A: 1 })
        );
    }

    [Fact]
    public void Empty_conditions_complete_with_a_finite_percentage()
    {
        Make<EC_Trigger>(
            others: """ "EC_ConditionTarget": {}, "EC_EventCount": { "Target": 0, "Event": "Galleries/Parts/Workshop/Assets/Landed" }, """
        );
        Run(0.3f);
        Assert.True(_manager.IsCompleted && float.IsFinite(_manager.SuccessPercantage));
    }
}
