/*
 * Tests blackboards, which hold one variable per key ID, as scene components and as assets, each
 * in a configurable and a stored form. Make builds the kind that a theory names, and Board builds
 * a source with a single value for the override tests. Panel and Reader are probes for timing:
 * Panel supplies the initial variables and can run code while they are being built, and Reader
 * reads and changes a variable while overrides are applied.
 */
namespace Tests;

public sealed class BlackboardTests : EngineTest
{
    /// <summary>
    /// xUnit creates an instance of the class per test case, so cases don't share these fields.
    /// </summary>
    private readonly floatCVK _speed = Keys.Make<floatCVK>("speed");
    private readonly intCVK _coins = Keys.Make<intCVK>("coins");

    public static TheoryData<string> Kinds => ["scene", "stored scene", "asset", "stored asset"];

    /// <summary>
    /// The last arm serves "stored asset", but would also take a misspelled kind.
    /// </summary>
    private static ICustomVariableBlackboard Make(string kind) =>
        kind switch
        {
            "scene" => new SceneObject("board").AddComponent<ConfigurableBlackboard>(),
            "stored scene" => new SceneObject("board").AddComponent<VariableBlackboard>(),
            "asset" => new ScriptableConfigurableBlackboard { Name = "board" },
            _ => new ScriptableVariableBlackboard { Name = "board" },
        };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_blackboard_type_keeps_one_variable_per_ID(string kind)
    {
        var board = Make(kind);
        board.CreateAdd(_speed);
        // A repeated add must keep the existing variable and only log a line.
        board.CreateAdd(_speed);
        Assert.Equal("Already added speed (floatCVK)", Log.Lines[^1].Text);
        var speed = board.Get(_speed, false)!;
        Assert.IsType<FloatVariable>(speed);

        // The key from a second Make call and the bare ID must both reach the first variable,
        // which goes to 4 and then 5.
        var twin = Keys.Make<floatCVK>("speed");
        board.SetValueOrCreateNewAndSet(twin, 4f);
        board.SetValueOrCreateNewAndSet("speed", typeof(float), 5f);
        Assert.Equal(5, speed.Value);
        Assert.Same(speed, Assert.Single(board.Variables));

        // Unlike CreateAdd, InsertVariable replaces the variable under that ID, for lookups by the
        // earlier key and by the ID alike.
        var other = new FloatVariable();
        board.InsertVariable(twin, other);
        Assert.Same(other, board.Get(_speed, false));
        Assert.Same(other, board.GetBoxed("speed"));
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Variable_created_by_ID_is_found_only_by_untyped_lookups(string kind)
    {
        var board = Make(kind);
        // The first call creates the variable; the second must find it through another key with
        // the same ID and type, so "Bo" becomes "Al".
        board.SetValueOrCreateNewAndSet("name", typeof(string), "Bo");
        board.SetValueOrCreateNewAndSet(new VariablePseudo("name", typeof(string)), "Al");
        Assert.Equal("Al", board.GetBoxed("name")!.BoxedValue);
        Assert.Null(board.GetBoxed("none"));

        // The value type agrees, as both names in the message show, yet the typed lookup must
        // return null and log an error.
        Assert.Null(board.Get<string>("name"));
        Assert.Equal("Type mismatched key type = System.String generic = System.String", ExpectedErrors().Single());
    }

    [Theory]
    [InlineData("scene", true)]
    [InlineData("asset", true)]
    [InlineData("stored scene", false)]
    [InlineData("stored asset", false)]
    public void Stored_blackboards_copy_values_where_others_share_the_variable(string kind, bool shares)
    {
        var source = Make("scene");
        source.SetValueOrCreateNewAndSet(_coins, 3);
        var board = Make(kind);
        source.OverrideBlackboard(board);
        // Changing the source after the override tells the two behaviours apart: a shared variable
        // shows 7, while a copied value stays 3.
        source.Get(_coins, false)!.Value = 7;
        Assert.Equal(shares ? 7 : 3, board.Get(_coins, false)!.Value);

        // Speed was never added. With true as the second argument, the sharing kinds still return
        // a variable, while the stored kinds return null and log one error.
        Assert.Equal(shares, board.Get(_speed, true) is not null);
        Assert.Equal(shares ? 0 : 1, ExpectedErrors().Length);
        board.Remove(_coins);
        // The kinds differ after Remove too: the sharing ones still report the key, the stored
        // ones don't.
        Assert.Equal(shares, board.HasKey(_coins, false));
    }

    [Fact]
    public void Missing_required_key_logs_an_error_that_names_the_blackboard()
    {
        var parent = new SceneObject("level");
        var board = new SceneObject("board", parent.Transform).AddComponent<ConfigurableBlackboard>();
        Assert.Null(board.Get(_speed, false));
        Assert.Null(Make("asset").Get(_speed, false));
        const string end = " this was a required Get(IVariableKeyProvider<T> key) operation.";
        // The errors come in the order of the lookups. Only the scene board has a parent to name.
        Assert.Equal(
            ["Key = speed not contained in board with parent level" + end, "Key = speed not contained in board" + end],
            ExpectedErrors()
        );
    }

    [Fact]
    public void Overrides_apply_once_in_order_even_if_one_reads_the_blackboard()
    {
        var first = Board(_coins, 1);
        var second = Board(_coins, 2);
        var sceneObject = new SceneObject("overriders");
        var reader = sceneObject.AddComponent<Reader>();
        reader.Key = _coins;
        var board = new SceneObject("board").AddComponent<ConfigurableBlackboard>();
        // The board lists itself as well, so applying the overrides must cope with a
        // self-reference.
        Authored.With(board, "_overrideBlackboards", new List<CustomVariableBlackboard> { first, second, board });
        Authored.With(board, "_overriderLocation", sceneObject.Transform);

        // This lookup applies the overrides: coins is 1 from the first source, 2 from the second,
        // and 20 after the reader's change.
        Assert.Equal(20, board.Get(_coins, false)!.Value);
        board.InitializeStandard();
        // A single entry shows that neither the reader's own lookup nor InitializeStandard applied
        // the overrides again.
        Assert.Equal([2], reader.Seen);
        // The board shares the first source's variable, so later writes show up there. The second
        // source only gave its value and keeps 2.
        Assert.Equal(20, first.Get(_coins, false)!.Value);
        Assert.Equal(2, second.Get(_coins, false)!.Value);
    }

    [Fact]
    public void Failed_override_is_retried_on_the_next_lookup()
    {
        var sceneObject = new SceneObject("overriders");
        var reader = sceneObject.AddComponent<Reader>();
        var board = new SceneObject("board").AddComponent<ConfigurableBlackboard>();
        Authored.With(board, "_overriderLocation", sceneObject.Transform);
        // The reader has no key yet, so it throws in the middle of the override. The board must
        // not count the overrides as applied, or the next lookup would skip them.
        Assert.ThrowsAny<Exception>(() => board.Get(_coins, false));
        Assert.False(board.IsOverridesApplied);

        reader.Key = _coins;
        // The retried reader gets a new variable with value 0, and ten times 0 is still 0.
        Assert.Equal(0, board.Get(_coins, true)!.Value);
        Assert.True(board.IsOverridesApplied);
    }

    [Fact]
    public void Initial_variable_without_an_ID_is_skipped_and_others_are_added()
    {
        var board = new SceneObject("board").AddComponent<Panel>();
        // The first key has a name but no ID. Its error must not keep the coins entry from being
        // added.
        board.First = new() { [new intCVK { Name = "bad" }] = new IntVariable(), [_coins] = new IntVariable() };
        board.Get(_coins, false)!.Value = 3;
        Assert.Equal(3, board.Get(_coins, false)!.Value);
        Assert.Equal("ID should not be null bad (intCVK)", ExpectedErrors().Single());
    }

    [Fact]
    public void Overrides_are_deferred_while_the_blackboard_is_being_built()
    {
        var board = new SceneObject("board").AddComponent<Panel>();
        Authored.With(board, "_overrideBlackboards", new List<CustomVariableBlackboard> { Board(_coins, 5) });
        // First and WhileBuilt are set after AddComponent, so the test relies on the board being
        // built at its first lookup.
        board.First = new() { [_coins] = new IntVariable() };
        // This inner lookup runs before the initial variables are returned. It must find nothing
        // and leave the overrides for the outer lookup, which then sees 5.
        board.WhileBuilt = () => Assert.Null(board.Get(_coins, false));
        Assert.Equal(5, board.Get(_coins, false)!.Value);
        ExpectError("Key = coins not contained");
    }

    [Fact]
    public void Cloned_stored_blackboard_has_its_own_variables()
    {
        var source = new SceneObject("board").AddComponent<VariableBlackboard>();
        source.SetValueOrCreateNewAndSet(_coins, 3);
        source.SetValueOrCreateNewAndSet("name", typeof(string), "Bo");

        var copy = Instantiate(source);
        // Independence is checked both ways: the source's coins change after the copy, and the
        // copy's name changes without touching the source.
        source.Get(_coins, false)!.Value = 9;
        copy.SetValueOrCreateNewAndSet("name", typeof(string), "Al");
        Assert.Equal(3, copy.Get(_coins, false)!.Value);
        Assert.Equal("Bo", source.GetBoxed("name")!.BoxedValue);
        // Setting the name on the copy must reuse the cloned variable; a third one would mean that
        // the ID wasn't found.
        Assert.Equal(2, copy.Variables.Count);
        // The cloned variable must refer to its new owner, not to the source.
        Assert.Same(copy, ((CustomVariable)copy.GetBoxed(_coins)!).AssignedBlackboard);
    }

    [Fact]
    public void Stored_blackboard_loads_authored_variables_by_key()
    {
        Resources.AddText("Test/Coins", """{ "asset": { "type": "intCVK", "_id": "coins" } }""");
        Resources.AddText(
            "Test/Chest",
            """
            { "templates": {
                "Small": { "components": { "VariableBlackboard": {
                    "_dictionary": { "Test/Coins": { "type": "IntVariable", "_value": 30 } }
                } } },
                "Large": { "from": "Test/Chest/Small" }
            } }
            """
        );
        var key = Resources.Load<intCVK>("Test/Coins")!;
        // Large comes first, so it has to load and inherit the dictionary before the test itself
        // has asked for Small.
        foreach (var name in new[] { "Large", "Small" })
        {
            var board = Instantiate(Resources.Load<VariableBlackboard>($"Test/Chest/{name}")!);
            Assert.Equal(30, board.Get(key, false)!.Value);
        }
        Assert.Empty(Resources.Errors);
    }

    [Fact]
    public void Serialized_asset_has_its_authored_variables_and_its_copy_has_its_own()
    {
        Resources.AddText(
            "Test/Stored",
            """
            { "assets": {
                "Coins": "intCVK",
                "Board": { "type": "ScriptableVariableBlackboard", "_dictionary": { "Test/Stored/Coins": { "type": "CustomVariable<int>" } } }
            } }
            """
        );
        var key = Resources.Load<intCVK>("Test/Stored/Coins")!;
        var board = Resources.Load<ScriptableVariableBlackboard>("Test/Stored/Board")!;
        key.Get(board)!.Value = 3;

        var copy = Instantiate(board);
        // The copy is made while the value is 3, so it goes to 4 and the loaded asset keeps 3.
        key.Get(copy)!.Value++;

        Assert.Equal((3, 4), (key.Get(board)!.Value, key.Get(copy)!.Value));
    }

    private static ConfigurableBlackboard Board(intCVK key, int value)
    {
        var board = new SceneObject("source").AddComponent<ConfigurableBlackboard>();
        board.SetValueOrCreateNewAndSet(key, value);
        return board;
    }

    private sealed class Panel : CustomVariableBlackboard
    {
        public Dictionary<IVariableKeyProvider, IVariable> First = [];
        public Action? WhileBuilt;

        protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard()
        {
            // The hook runs before the dictionary is handed over, so lookups made in it meet a
            // board that is still being built.
            WhileBuilt?.Invoke();
            return First;
        }
    }

    /// <summary>Reads a variable during the override and multiplies it by ten.</summary>
    private sealed class Reader : VariableBlackboardOverrider
    {
        public intCVK? Key;
        public List<int> Seen = [];

        public override void ApplyOverrides(BaseVariableBlackboard blackboard)
        {
            // Without a key this throws, which is how a test makes an override fail.
            var variable = blackboard.Get(Key ?? throw new InvalidOperationException(), true)!;
            Seen.Add(variable.Value);
            // The factor makes a repeated run visible: 2 becomes 20 after one run, but 200 after
            // two.
            variable.Value *= 10;
        }
    }
}
