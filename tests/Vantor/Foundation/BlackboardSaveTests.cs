/*
 * Tests how VSerialization writes a blackboard to a save file and reads it back into the same
 * variables. The constructor registers one board under a fresh key, Add puts typed variables on
 * it, and a typical test saves, changes the values, reads and compares. Some tests edit the file
 * through SaveStore between the two steps or look into it afterwards. A key must be registered
 * with GlobalBlackboardKeeper before it can be saved or read.
 */
namespace Tests;

public sealed class BlackboardSaveTests : EngineTest
{
    /// <summary>
    /// The new Guid gives a test its own save name, so it can't meet a file left by another one.
    /// </summary>
    private readonly BlackboardKey _key = Authored.With(new BlackboardKey(), "_blackboardId", $"{Guid.NewGuid()}");
    private readonly ConfigurableBlackboard _board;

    public BlackboardSaveTests()
    {
        _board = new SceneObject("board").AddComponent<ConfigurableBlackboard>();
        GlobalBlackboardKeeper.Add(_key, _board);
    }

    private string File => _key.BlackboardID + ".save";

    [Fact]
    public void Saved_values_of_every_type_load_without_raising_events()
    {
        var (one, other) = (new SceneObject("one"), new SceneObject("other"));
        // DateTime equality compares ticks, so the 234 milliseconds must survive the round trip.
        var day = new DateTime(2026, 12, 26, 9, 46, 1, 234, DateTimeKind.Utc);
        Check(12, 0);
        Check(0.1f, float.NaN);
        Check(true, false);
        Check("a \"b\"\n", null);
        Check(day, default);
        Check(new Vector3(1, 2, 3), default);
        Check<List<string>>(["a", "b"], ["c"]);
        Check(new Dictionary<string, int> { ["a"] = 1 }, []);
        Check<List<SceneObject>>([other, one], [other, one]);

        // The type name serves as id, so the variables of earlier calls stay on the board next to
        // the new one. They are saved and read again too, with their failing handlers still
        // attached.
        void Check<T>(T saved, T? later)
        {
            var variable = Add<AnyKey<T>, T>(typeof(T).ToString(), saved);
            VSerialization.PrepareBlackboardSave(_key, out var text);
            Assert.NotEmpty(text);
            variable.SetNonTraced(later);
            // Attached only after the value was changed, so that nothing but a read can trip it.
            variable.onVariableValueChanged += _ => Assert.Fail("Reading is silent");
            VSerialization.ReadBlackboardSave(_key);
            Assert.Equal(saved, variable.Value);
            Assert.Empty(Log.Errors);
        }
    }

    [Fact]
    public void Saved_null_replaces_the_authored_value_unless_the_value_is_required()
    {
        var name = Add<stringCVK, string>("name", null!);
        var cards = Add<ListstringCVK, List<string>>("cards", null!);
        var items = Add<InventoryDataCVK, InventoryData>("items", null!);
        VSerialization.PrepareBlackboardSave(_key, out _);
        (name.Value, cards.Value, items.Value) = ("authored", ["authored"], new InventoryData());

        VSerialization.ReadBlackboardSave(_key);

        Assert.Null(name.Value);
        Assert.Null(cards.Value);
        // A saved null is refused here: the variable keeps a value and one error names "items".
        Assert.NotNull(items.Value);
        Assert.Contains("items", Assert.Single(ExpectedErrors()));
    }

    [Fact]
    public void Corrupt_or_missing_save_entry_does_not_affect_other_values()
    {
        var coins = Add<intCVK, int>("coins", 12);
        var broken = Add<intCVK, int>("broken", 3);
        var targets = Add<ListSceneObjectCVK, List<SceneObject>>("targets", [new SceneObject("a")]);
        var lives = Add<intCVK, int>("lives", 5);
        VSerialization.PrepareBlackboardSave(_key, out _);

        var store = new SaveStore(File);
        // "3.5" can't be read as an int, and "gone" has no variable on the board.
        store.Set("broken", "3.5");
        store.Set("gone", "1");
        store.Save();
        foreach (var variable in (IVariable<int>[])[coins, broken, lives])
            variable.Value = 1;
        targets.Value = [];
        // Added after the save, so the file has no entry for it and reading must leave the very
        // same list in place.
        var late = Add<ListstringCVK, List<string>>("late", ["x"]);
        var list = late.Value;

        VSerialization.ReadBlackboardSave(_key);
        // The broken entry leaves the current 1, not the 3 from before the save. That lives is
        // back at 5 shows that reading goes on past the bad entry.
        Assert.Equal((12, 1, 5), (coins.Value, broken.Value, lives.Value));
        Assert.Empty(targets.Value);
        Assert.Same(list, late.Value);
        Assert.Equal(2, ExpectedErrors().Length);

        VSerialization.PrepareBlackboardSave(_key, out _);
        // Saving again keeps entries that no variable on the board claims.
        Assert.Equal("1", new SaveStore(File).GetText("gone"));
    }

    [Fact]
    public void Engine_objects_and_interfaces_are_not_saved()
    {
        Add<SceneObjectCVK, SceneObject>("object", _board.SceneObject);
        Add<IMainBehaviourCVK, IMainBehaviour>("main", null!);
        VSerialization.PrepareBlackboardSave(_key, out var text);
        // The null in "main" isn't the reason for its absence, since a null string is saved; the
        // type of the variable decides.
        Assert.Equal("", text);
        Assert.False(new SaveStore(File).Has("object") || new SaveStore(File).Has("main"));
    }

    [Fact]
    public void Save_file_is_written_only_for_a_registered_persistent_key()
    {
        Add<intCVK, int>("coins", 12);
        var other = Authored.With(new BlackboardKey(), "_blackboardId", "other");
        Log.Clear();
        VSerialization.PrepareBlackboardSave(null, out _);
        VSerialization.PrepareBlackboardSave(other, out _);
        VSerialization.ReadBlackboardSave(other);
        // From here on the key is registered but not persistent, and both calls are skipped
        // without a log line. That is why five calls give three lines.
        Authored.With(_key, "_doNotPersist", true);
        VSerialization.PrepareBlackboardSave(_key, out _);
        VSerialization.ReadBlackboardSave(_key);
        Assert.Equal(
            ["Key is null!", "other not contained, ignoring write...", "other not contained, ignoring read..."],
            Log.Lines.Select(line => line.Text)
        );
        Assert.False(SaveStore.Exists(File));
    }

    [Fact]
    public void Blackboards_that_are_saved_after_each_other_are_saved_once()
    {
        Add<intCVK, int>("coins", 12);
        var other = Authored.With(new BlackboardKey(), "_blackboardId", $"{Guid.NewGuid()}");
        GlobalBlackboardKeeper.Add(other, _board);
        // The keys name each other, and the first also names itself, so following the lists
        // without remembering what was saved would never end. Both keys share one board but have
        // their own files, hence two writes.
        Authored.With(_key, "_savedAfter", new List<BlackboardKey> { _key, other });
        Authored.With(other, "_savedAfter", new List<BlackboardKey> { _key });
        Log.Clear();

        Assert.True(VSerialization.PrepareBlackboardSave(_key, out _));
        Assert.Equal(2, Log.Lines.Count(static line => line.Text.StartsWith("Writing")));
        Assert.True(SaveStore.Exists(File) && SaveStore.Exists(other.BlackboardID + ".save"));
    }

    /// <summary>
    /// Returns the variable as the board finds it by key, so a test works on the instance that
    /// saving and loading use.
    /// </summary>
    private IVariable<T> Add<TKey, T>(string id, T value)
        where TKey : CustomVariableKey<T>, new()
    {
        var key = Keys.Make<TKey>(id);
        _board.ReplaceOrCreateAdd(key, key.CreateVariable(value));
        return key.Get(_board)!;
    }

    /// <summary>
    /// Lets Check make a key for any T without a concrete key class.
    /// </summary>
    private sealed class AnyKey<T> : CustomVariableKey<T>;
}
