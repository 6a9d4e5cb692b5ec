/*
 * Checks inventory counts with their change events, and the outcome of rewarded video requests.
 * The inventory cases start from three of one item and compare the events of a single operation as
 * text. The video test raises advertisement signals by hand in different orders and collects the
 * answers the proxy gives to its callbacks.
 */
namespace Tests;

public sealed class InventoryTests : EngineTest
{
    /// <summary>
    /// Events carry the real difference, not the requested one: removing 5 of 3 reports 3, and
    /// setting 3 to 7 reports 4 added. Adding 0 still raises both events, while setting the same
    /// count, or setting a key that is not held, raises none.
    /// </summary>
    [Theory]
    [InlineData("add", "new", 2, "added 2, changed 2")]
    [InlineData("add", "held", 0, "added 0, changed 3")]
    [InlineData("remove", "held", 5, "removed 3, changed 0")]
    [InlineData("remove", "new", 1, "")]
    [InlineData("set", "new", 4, "")]
    [InlineData("set", "held", 3, "")]
    [InlineData("set", "held", 1, "removed 2, changed 1")]
    [InlineData("set", "held", 7, "added 4, changed 7")]
    public void Operations_report_what_really_changed(string operation, string key, int count, string expected)
    {
        var inventory = new InventoryData();
        // The starting stock is added before the handlers are attached, so its own events are not
        // recorded.
        inventory.AddItem("held", 3);
        List<string> events = [];
        inventory.onItemAdded += (_, amount) => events.Add($"added {amount}");
        inventory.onItemRemoved += (_, amount) => events.Add($"removed {amount}");
        inventory.onItemChanged += (_, total) => events.Add($"changed {total}");
        _ = operation switch
        {
            "add" => inventory.AddItem(key, count),
            "remove" => inventory.RemoveItem(key, count),
            _ => inventory.SetItemCount(key, count),
        };
        Assert.Equal(expected, string.Join(", ", events));
    }

    [Fact]
    public void A_saved_count_is_capped_when_it_is_read()
    {
        var inventory = new InventoryData();
        inventory.SetItemCount("coin", int.MaxValue);
        // The count is above the cap when written. The round trip through Serialize and
        // Deserialize is what brings it down to MaxSavedCount.
        inventory.Serialize();
        inventory.Deserialize();
        Assert.Equal(InventoryData.MaxSavedCount, inventory.GetItemCount("coin"));
    }

    [Fact]
    public void A_video_request_without_a_handler_fails_and_a_reward_counts_only_before_the_video_closes()
    {
        var proxy = InlineTemplate
            .Spawn(
                """
                "components": { "RewardedVideoProxy": {
                    "_initializeASAP": true, "InitializedSignal": "Application/Injected", "RequestRVSignal": "Ads/ShowRewarded",
                    "RVFailedToDisplaySignal": "Ads/RewardedFailed", "RVHiddenSignal": "Ads/RewardedHidden", "RVReceivedRewardSignal": "Ads/RewardReceived",
                    "AdvertisementBlackboardKey": "Ads/Blackboard", "RewardedReadyCVK": "Ads/IsRewardedReady"
                } }
                """
            )
            .GetComponent<RewardedVideoProxy>()!;
        List<bool> results = [];
        // Nothing listens to the request signal yet, so this call answers false.
        proxy.ShowRV(results.Add, "test");
        // An empty handler is enough for the request to count as taken. From here on, the result
        // depends on the signals raised below.
        Resources.Load<AdRequestSignalContainer>("Ads/ShowRewarded")!.Register(_ => { });
        foreach (
            var order in (string[])
                [
                    "RewardedHidden RewardReceived",
                    "RewardReceived RewardedFailed",
                    "RewardReceived RewardedHidden RewardedHidden",
                ]
        )
        {
            proxy.ShowRV(results.Add, "test");
            foreach (var channel in order.Split(' '))
                Resources.Load<AdEventSignalContainer>("Ads/" + channel)!.Raise(default);
        }
        // The first false is the request without a handler. A reward after closing gives false, a
        // reward followed by a failure gives false, and a reward before closing gives true. The
        // repeated hidden signal adds no fifth answer.
        Assert.Equal([false, false, false, true], results);
    }
}
