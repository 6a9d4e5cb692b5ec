/*
 * Checks event registries that look up handlers by key in separate tables, one global and one for
 * each main, and apart for each signature. The later tests go through event fields, which turn an
 * address type and a context main into the tables to visit. Handlers write the sender's name to a
 * shared list, with "all" for a raise that has no sender main, so the list tells which tables were
 * reached. The constructor sets up the key and two mains that the tests share.
 */
namespace Tests;

public sealed class KeyedEventTests : EngineTest
{
    private readonly List<string> _calls = [];
    private readonly OrdynEventKey _key = new();
    private readonly CustomMainBehaviour _hero;
    private readonly CustomMainBehaviour _rider;

    public KeyedEventTests()
    {
        _key.SetupKey("Hit", false, "float", "", "");
        _hero = Make("Hero");
        _rider = Make("Rider");
    }

    /// <summary>
    /// Raising on the hero reaches neither the rider, nor the global table, nor the hero's handler
    /// without an argument. A null main reaches nothing rather than falling back to the global
    /// table, and an unknown key is ignored.
    /// </summary>
    [Fact]
    public void Event_tables_are_separate_per_main_per_signature_and_globally()
    {
        OrdynEventRegistry<float>.Register("Hit", RecordHit);
        OrdynEventRegistry<float>.Register(_hero, "Hit", RecordHit);
        OrdynEventRegistry<float>.Register(_rider, "Hit", RecordHit);
        OrdynEventRegistry.Register(_hero, "Hit", sender => _calls.Add("plain"));

        OrdynEventRegistry<float>.Raise(_hero, "Hit", 1);
        OrdynEventRegistry<float>.Raise("Hit", 2);
        OrdynEventRegistry<float>.Raise(null, "Hit", 3);
        OrdynEventRegistry<float>.Raise(_hero, "Miss", 4);
        Assert.Equal(["Hero 1", "all 2"], _calls);

        // Taking out the last handler keeps the event's entry; Remove is what deletes it.
        OrdynEventRegistry<float>.Unregister(_hero, "Hit", RecordHit);
        Assert.True(OrdynEventRegistry<float>.ContainsEvent(_hero, "Hit"));
        OrdynEventRegistry<float>.Remove("Hit");
        Assert.False(OrdynEventRegistry<float>.ContainsEvent("Hit"));
    }

    /// <summary>
    /// Destroying the main drops its tables in both registries, so a return event gives the
    /// default, false. Registering on the destroyed main is ignored, or its table would come back
    /// with nothing left to remove it.
    /// </summary>
    [Fact]
    public void Event_table_is_removed_when_its_main_is_destroyed()
    {
        OrdynEventRegistry<float>.Register(_hero, "Hit", RecordHit);
        OrdynReturnEventRegistry<string, bool>.Register(_hero, "Ask", _ => true);
        Assert.True(OrdynReturnEventRegistry<string, bool>.Raise(_hero, "Ask", ""));
        DestroyNow(_hero.SceneObject);
        Assert.False(OrdynEventRegistry<float>.ContainsEvent(_hero, "Hit"));
        Assert.False(OrdynReturnEventRegistry<string, bool>.Raise(_hero, "Ask", ""));
        OrdynEventRegistry<float>.Register(_hero, "Hit", RecordHit);
        Assert.False(OrdynEventRegistry<float>.ContainsEvent(_hero, "Hit"));
    }

    /// <summary>
    /// All handlers share one key, and the later result replaces the earlier one. Without a handler
    /// the result is the default, here null.
    /// </summary>
    [Fact]
    public void Return_event_returns_the_result_of_the_last_handler()
    {
        OrdynReturnEventRegistry<int, string>.Register("Name", number => "first " + number);
        OrdynReturnEventRegistry<int, string>.Register("Name", number => "second " + number);
        Assert.Equal("second 3", OrdynReturnEventRegistry<int, string>.Raise("Name", 3));
        Assert.Null(OrdynReturnEventRegistry<int, string>.Raise("Age", 3));
    }

    /// <summary>
    /// The global table comes before the context. The user's relative yields nothing because the
    /// rider has no weapon, which leaves "Hero". In the last case the hero is followed by the first
    /// member, Rider, and then by all members, Rider and Sword, so Rider is called twice.
    /// </summary>
    [Theory]
    [InlineData(OrdynEventAddressType.OnlyContext, "Hero")]
    [InlineData(OrdynEventAddressType.Global | OrdynEventAddressType.Context, "all Hero")]
    [InlineData(OrdynEventAddressType.ContextUser, "Rider")]
    [InlineData(OrdynEventAddressType.ContextRelative, "Sword")]
    [InlineData(OrdynEventAddressType.ContextUserRelative | OrdynEventAddressType.Context, "Hero")]
    [InlineData(
        OrdynEventAddressType.Context
            | OrdynEventAddressType.FromGroupFirstMember
            | OrdynEventAddressType.ToAllGroupMembers,
        "Hero Rider Rider Sword"
    )]
    public void Event_field_visits_the_addressed_tables_in_a_fixed_order(OrdynEventAddressType address, string expected)
    {
        var sword = Make("Sword");
        var (weapon, path, group) = (new RelationKey(), new VantAssetRelationStack(), new GenericKey { ID = "Party" });
        Authored.With(path, "_stack", new[] { weapon });
        MBDataSetRegistry<VantRelationDataSet>.AddData(_hero, new());
        _hero.GetDataSet<VantRelationDataSet>().TryAddRelation(weapon, sword);
        MBDataSetRegistry<VantMainUsedMainDataSet>.AddData(_hero, new() { User = _rider });
        var party = _hero.GetOrCreateMainGroupList("Party");
        party.Add(_rider);
        party.Add(sword);
        // Every main and the global table get a handler, so a table visited by mistake would show
        // up in the result.
        foreach (var main in (CustomMainBehaviour[])[_hero, _rider, sword])
            OrdynEventRegistry<float>.Register(main, "Hit", Name);
        OrdynEventRegistry<float>.Register("Hit", Name);

        var field = new OrdynEventField<float>();
        Authored.With(field, "_eventKey", _key);
        Authored.With(field, "_addressType", address);
        Authored.With(field, "_relationStack", path);
        Authored.With(field, "_groupKey", group);
        field.Raise(_hero, 1);
        Assert.Equal(expected, string.Join(' ', _calls));

        _calls.Clear();
        // Registering and unregistering must resolve to the same tables; a handler left behind
        // would add an entry such as "Hero 1".
        field.Register(_hero, RecordHit);
        field.Unregister(_hero, RecordHit);
        field.Raise(_hero, 1);
        Assert.Equal(expected, string.Join(' ', _calls));
    }

    [Fact]
    public void Global_only_key_overrides_every_address()
    {
        _key.SetupKey("Hit", true, "", "", "bool");
        var question = new OrdynReturnEventField<int, bool>();
        // Without a key the field can neither register nor raise, so the result is the default.
        question.Register(_hero, _ => true);
        Assert.False(question.Raise(_hero, 1));

        Authored.With(question, "_eventKey", _key);
        Authored.With(question, "_addressType", OrdynReturnEventAddressType.ContextUser);
        question.Register(_hero, _ => true);
        // The address asks for the context's user, but the key is global only, so even a raise
        // without a context finds the handler.
        Assert.True(question.Raise(null, 1));
        question.Remove();
        Assert.False(question.Raise(_hero, 1));
    }

    private static CustomMainBehaviour Make(string name) => new SceneObject(name).AddComponent<CustomMainBehaviour>();

    private void RecordHit(OrdynSenderArgs sender, float value) => _calls.Add($"{NameOf(sender)} {value}");

    private void Name(OrdynSenderArgs sender, float value) => _calls.Add(NameOf(sender));

    /// <summary>Mains append a number to their names.</summary>
    private static string NameOf(OrdynSenderArgs sender) =>
        sender.SenderMain?.Name.TrimEnd("0123456789".ToCharArray()) ?? "all";
}
