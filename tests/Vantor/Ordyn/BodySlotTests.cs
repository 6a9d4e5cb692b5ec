/*
 * Covers how occupiers compete for the slots of a body: each asks for slots with priorities and
 * stays listed while it holds at least one. The constructor registers one body data set and turns
 * its events into short strings, so that a test can compare their order as a list. Occupier builds
 * a request from text such as "arm1 leg1".
 */
namespace Tests;

public sealed class BodySlotTests : EngineTest
{
    private readonly Dictionary<string, GenericKey> _keys = [];
    private readonly List<string> _recorded = [];
    private readonly OrdynOccupiableSlotDataSet _body = new();

    public BodySlotTests()
    {
        MBDataSetRegistry<OrdynOccupiableSlotDataSet>.AddData(
            new SceneObject("Body").AddComponent<CustomMainBehaviour>(),
            _body
        );
        // An emptied slot has no occupier in its new value, so the slot's ID is then read from the
        // old one.
        _body.onSlotOccupationChanged += (_, old, now) =>
            _recorded.Add($"{(now.Occupier is null ? old : now).ID}:{old.Occupier?.PrefabID}>{now.Occupier?.PrefabID}");
        _body.onOccupierAdded += (_, occupier) => _recorded.Add("+" + occupier.PrefabID);
        _body.onOccupierRemoved += (_, occupier) => _recorded.Add("-" + occupier.PrefabID);
    }

    // A request is a slot with its priority; "?" marks an optional one.
    [Theory]
    [InlineData("arm5", "arm5", true)]
    [InlineData("arm5", "arm4", false)]
    [InlineData("arm5", "leg1? arm4", false)]
    [InlineData("arm5", "leg1? arm4?", true)]
    [InlineData("arm5", "arm4?", false)]
    [InlineData("arm5", "", true)]
    public void Newcomer_starts_only_if_it_wins_its_required_slots(string held, string wanted, bool starts)
    {
        // Against a held "arm5", "leg1? arm4" fails on the required arm, while "leg1? arm4?" can
        // start on the free leg alone. "arm4?" fails because it would win no slot, yet an empty
        // request passes.
        _body.BeginOccupation(Occupier("old", held));

        Assert.Equal(starts, _body.IsAllRequiredSlotsAvailableOrLowerOrSamePriority(Occupier("new", wanted)));
    }

    [Fact]
    public void Occupier_is_listed_until_it_loses_its_last_slot()
    {
        _body.BeginOccupation(Occupier("old", "arm1 leg1"));
        _body.BeginOccupation(Occupier("sword", "arm1"));
        _body.BeginOccupation(Occupier("boots", "leg2"));
        // The old occupier survives the loss of its arm because it still has the leg. Losing the
        // leg removes it, before "boots" is announced.
        Assert.Equal(
            ["arm:>old", "+old", "leg:>old", "arm:old>sword", "+sword", "leg:old>boots", "-old", "+boots"],
            _recorded
        );

        _recorded.Clear();
        _body.ReleaseOccupation("sword");
        Assert.Equal(["arm:sword>", "-sword"], _recorded);
        Assert.Equal("boots", Assert.Single(_body.OccupierList).PrefabID);
        Assert.Empty(Log.Errors);
        _body.ReleaseOccupation("sword");
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Copies_of_one_template_are_one_occupier()
    {
        var first = Occupier("sword", "arm1 leg1");
        _body.BeginOccupation(first);
        // Beginning again with the same object does not win back a slot it has released.
        _body.ReleaseSlot(_keys["leg"]);
        _body.BeginOccupation(first);
        Assert.False(_body.IsSlotOccupied(_keys["leg"]));

        // A new object with the same prefab ID does take the leg, and the slot then answers to the
        // first object too, since the ID decides who the occupier is.
        var second = Occupier("sword", "arm1 leg1");
        _body.BeginOccupation(second);
        Assert.True(_body.IsSlotOccupiedByOccupier(_keys["leg"], first));
        _body.ReleaseOccupation("sword");
        Assert.False(_body.IsSlotOccupied(_keys["leg"]) || _body.ContainsOccupier(second));
    }

    private OrdynSlotOccupierDataSet Occupier(string id, string requests)
    {
        var main = new SceneObject(id + "0").AddComponent<CustomMainBehaviour>();
        Authored.With(main.SceneObject.AddComponent<GOPoolMember>(), "_prefabID", id);
        var occupier = new OrdynSlotOccupierDataSet();
        occupier.OccupiedSlots.AddRange(requests.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Request));
        MBDataSetRegistry<OrdynSlotOccupierDataSet>.AddData(main, occupier);
        return occupier;
    }

    private OccupationIntentInfo Request(string text)
    {
        // The layout is fixed at three letters, one digit and perhaps a "?", so a longer name or a
        // priority above 9 would be misread.
        var name = text[..3];
        // One key object per name lets the requests of different occupiers meet in the same slot.
        if (!_keys.TryGetValue(name, out var key))
            _keys.Add(name, key = new GenericKey { ID = name });
        return new()
        {
            SlotKey = key,
            Priority = text[3] - '0',
            IsOptional = text.EndsWith('?'),
        };
    }
}
