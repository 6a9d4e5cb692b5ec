/*
 * Covers variable keys: how their ID and category are derived, how they find, copy or share
 * variables on blackboards, and how they parse text into values. The constructor gives each test
 * two separate blackboards, and _speed is the key looked up on both. The ID test instead loads
 * keys from JSON text registered as a resource.
 */
namespace Tests;

public sealed class VariableKeyTests : EngineTest
{
    private readonly floatCVK _speed = Keys.Make<floatCVK>("speed");
    private readonly ConfigurableBlackboard _one;
    private readonly ConfigurableBlackboard _other;

    public VariableKeyTests()
    {
        _one = new SceneObject("one").AddComponent<ConfigurableBlackboard>();
        _other = new SceneObject("other").AddComponent<ConfigurableBlackboard>();
    }

    [Fact]
    public void Key_ID_defaults_to_the_path_and_includes_keywords_when_enabled()
    {
        // "Named" has a prefix keyword but does not enable prefixes, so its ID stays "Sword".
        // "Built" enables them and joins its entries with commas before an underscore and the ID;
        // its second entry takes the ID of the referenced key, "Big", as its value. "Bare" enables
        // them without any entries and keeps the lone underscore.
        Resources.AddText(
            "Test/Keys",
            """
            { "assets": {
                "Color": "GenericKey",
                "Board": "BlackboardKey",
                "Large": { "type": "GenericKey", "_id": "Big" },
                "Plain": "floatCVK",
                "Named": { "type": "floatCVK", "_id": "Sword", "_prefixKeyword": "unused", "_blackboardCategory": "Player" },
                "Built": { "type": "floatCVK", "_id": "Sword", "_addPrefixKeywords": true, "_keywordSetup": [
                    { "Key": "Test/Keys/Large", "StringValue": "Red" },
                    { "Key": "Test/Keys/Large", "_useKeyForValue": true, "ObjectValue": "Test/Keys/Large" }
                ] },
                "Bare": { "type": "floatCVK", "_id": "Sword", "_addPrefixKeywords": true }
            } }
            """
        );
        Assert.Equal("Test/Keys/Plain", Id("Plain"));
        Assert.Equal("Test/Keys/Color", Resources.Load<GenericKey>("Test/Keys/Color")!.ID);
        Assert.Equal("Test/Keys/Board", Resources.Load<BlackboardKey>("Test/Keys/Board")!.BlackboardID);
        Assert.Equal("Sword", Id("Named"));
        Assert.Equal("Big=Red,Big=Big_Sword", Id("Built"));
        Assert.Equal("_Sword", Id("Bare"));
        Assert.Equal("Single", Load("Plain").GlobalBlackboardID);
        Assert.Equal("Player", Load("Named").GlobalBlackboardID);
        // Keys.Make turns Application.IsPlaying off around this same call; here it is still on,
        // and the ID stays the path.
        Load("Plain").SetIDEditor("other");
        Assert.Equal("Test/Keys/Plain", Id("Plain"));

        static floatCVK Load(string name) => Resources.Load<floatCVK>("Test/Keys/" + name)!;
        static string Id(string name) => Load(name).VariableID;
    }

    [Fact]
    public void Missing_variable_logs_an_error_for_Get_but_not_for_TryGet()
    {
        Assert.False(_speed.TryGet(_one, out var variable));
        Assert.Null(variable);
        Assert.False(_speed.GlobalContains(new BlackboardKey()));
        Assert.Empty(Log.Errors);
        // Get returns null and logs one error, so use TryGet where absence is normal.
        Assert.Null(_speed.Get(_one));
        Assert.Single(ExpectedErrors());
        Assert.Equal(default, new QuaternionCVK().GetValue(null));
    }

    [Fact]
    public void Blackboards_can_share_a_variable_or_only_its_value()
    {
        // With nothing stored under the key on the source, the target gains no entry.
        _speed.ReplaceOrAdd(_one, _other);
        Assert.False(_speed.TryGet(_other, out _));

        _one.ReplaceOrCreateAdd(_speed, _speed.CreateVariable(1));
        // Matching needs the variable on both blackboards; the target has none yet, so none is
        // created.
        _speed.MatchValueIfExists(_one, _other);
        Assert.False(_speed.TryGet(_other, out _));

        _other.ReplaceOrCreateAdd(_speed, _speed.CreateVariable(2));
        _speed.MatchValueIfExists(_one, _other);
        Assert.Equal(1, _speed.Get(_other)!.Value);
        // Matching copied the value 1 and not the variable, so a later write on one side leaves
        // the other at 1.
        _speed.Get(_one)!.Value = 3;
        Assert.Equal(1, _speed.Get(_other)!.Value);

        // Replacing puts the same variable instance on both blackboards, so writing 4 through one
        // is read through the other.
        _speed.ReplaceIfExists(_one, _other);
        _speed.Get(_other)!.Value = 4;
        Assert.Equal(4, _speed.Get(_one)!.Value);
    }

    [Fact]
    public void Debug_option_displays_and_edits_the_variable()
    {
        var variable = _speed.CreateVariable(1);
        var option = _speed.CreateDebugOption(variable)!;
        option.Set(2f);
        Assert.Equal((2f, 2f), (variable.Value, option.Get()));
        Assert.Equal(("speed", "Single", 0), (option.Name, option.Category, option.SortPriority));
        // The option is refused with null when the variable's value type differs from the key's.
        Assert.Null(_speed.CreateDebugOption(new IntVariable()));
    }

    [Fact]
    public void Copied_value_is_independent_of_the_variable()
    {
        var key = new ListstringCVK();
        // The copy must be a new list, otherwise adding "b" to it would also alter the variable.
        var variable = key.CreateVariable(["a"]);
        ((List<string>)key.CopyValue(variable)!).Add("b");
        Assert.Equal(["a"], variable.Value);
    }

    /// <summary>
    /// A null third column means that parsing must throw FormatException. Numbers and booleans
    /// tolerate surrounding spaces, while strings keep them. "1e39" exceeds the float range, and
    /// NaN is refused as well. Lists split on semicolons and keep empty segments: these are valid
    /// strings but not valid ints, so "1;2;" fails.
    /// </summary>
    public static readonly TheoryData<CustomVariableKey, string, object?> Texts = new()
    {
        { new boolCVK(), " TRUE ", true },
        { new boolCVK(), "1", null },
        { new intCVK(), " -12 ", -12 },
        { new intCVK(), "2.5", null },
        { new floatCVK(), "2.5e1", 25f },
        { new floatCVK(), "1e39", null },
        { new ListfloatCVK(), "1;NaN", null },
        { new stringCVK(), " a", " a" },
        {
            new ListintCVK(),
            "1;2;3",
            new List<int> { 1, 2, 3 }
        },
        { new ListintCVK(), "1;2;", null },
        {
            new ListfloatCVK(),
            "0.5",
            new List<float> { 0.5f }
        },
        {
            new ListstringCVK(),
            "a;;b",
            new List<string> { "a", "", "b" }
        },
        {
            new ListstringCVK(),
            "",
            new List<string> { "" }
        },
    };

    /// <summary>
    /// Disabling discovery enumeration leaves the rows, which hold live key objects, to be read
    /// when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Texts), DisableDiscoveryEnumeration = true)]
    public void Primitive_keys_parse_values_from_strings(CustomVariableKey key, string text, object? value)
    {
        if (value is null)
            Assert.Throws<FormatException>(() => key.GetBoxedValueByString(text));
        else
            Assert.Equal(value, key.GetBoxedValueByString(text));
    }

    [Fact]
    public void Key_list_drops_repeated_keys_and_empty_slots_in_place_and_keeps_the_order()
    {
        var (a, b, list) = (Keys.Make<intCVK>(), Keys.Make<boolCVK>(), new CVKList());
        // Holding the list from before the call shows that MakeUnique edits it in place. Null
        // counts as a value like any other, so the first null keeps its slot and the second goes.
        var keys = list.Keys;
        keys.AddRange([b, null, a, b, null, a]);
        list.MakeUnique();
        Assert.Equal([b, null, a], keys);
    }
}
