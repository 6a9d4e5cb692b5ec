/*
 * Tests the finders that let a blackboard answer for variables it does not hold, by asking boards
 * that are registered globally, stored in variables, owned by actors or reached through a
 * relation. A setup either lists the keys it serves or, with CheckForAnything, serves keys that no
 * setup lists. Global and Filled create the source boards, and Board attaches one finder with its
 * setups to a new board. The tests then query that board with Get and HasKey, where a second
 * argument of true on HasKey includes the finders.
 */
namespace Tests;

public sealed class VariableFinderTests : EngineTest
{
    private readonly intCVK _coins = Keys.Make<intCVK>("coins");
    private readonly intCVK _lives = Keys.Make<intCVK>("lives");
    private readonly IVariableBlackboardCVK _held = Keys.Make<IVariableBlackboardCVK>("held");

    [Fact]
    public void Listed_key_uses_its_own_source_and_other_keys_the_first_source_that_has_them()
    {
        var (named, first, second) = (Global(), Global((_coins, 1), (_lives, 2)), Global((_coins, 3), (_lives, 4)));
        var board = Board<GlobalVariableFinder>(
            "_globalVariableFindSetups",
            Setup(named, _coins),
            Setup(first),
            Setup(second)
        );
        // The setup for the empty board lists _coins, so that board alone is asked for it. The
        // values 1 and 3 in the other two sources are not considered.
        Assert.False(board.HasKey(_coins, true));
        Assert.Equal(2, board.Get(_lives, false)!.Value);
        // Resolving _lives did not copy it into the board, which still lacks the key when only its
        // own variables are checked.
        Assert.False(board.HasKey(_lives, false));

        // Get returns the variable of the source board itself, so writing through it changes the
        // source.
        board.Get(_lives, false)!.Value = 9;
        Assert.Equal(9, GlobalBlackboardKeeper.GetVariable(first, _lives)!.Value);
        GlobalBlackboardKeeper.Remove(first);
        // Once the first source is gone, the same query moves on to the second, so an earlier
        // result must not be kept.
        Assert.Equal(4, board.Get(_lives, false)!.Value);
    }

    [Fact]
    public void Finder_resolves_through_blackboard_variables_and_the_last_match_wins()
    {
        var other = Keys.Make<IVariableBlackboardCVK>("other");
        var board = Board<IVariableBlackboardCVKVariableFinder>(
            "_blackboardCVKSetup",
            new IVariableBlackboardCVKRelativeSetup { BlackboardCVK = _held, CheckForAnything = true },
            new IVariableBlackboardCVKRelativeSetup { BlackboardCVK = other, CheckForAnything = true }
        );
        Assert.False(board.HasKey(_coins, true));

        board.SetValueOrCreateNewAndSet(_held, Filled((_coins, 1), (_lives, 2)));
        board.SetValueOrCreateNewAndSet(other, Filled((_coins, 3)));
        // Both sources have _coins, and the later setup wins with 3. Only the first has _lives, so
        // its 2 is still found.
        Assert.Equal((3, 2), (board.Get(_coins, false)!.Value, board.Get(_lives, false)!.Value));
    }

    [Fact]
    public void Finder_resolves_through_an_actor_variable_or_a_relation()
    {
        var friendKey = Keys.Make<ActorCVK>("friend");
        var friend = Actor(Filled((_coins, 1)));
        var relation = new SceneObject("relation").AddComponent<RelationStackDefinition>();
        // The relation leads to this RelationObject, whose main object is the friend, so
        // byRelation ends at the same blackboard as byVariable.
        var owner = Authored.With(friend.SceneObject.AddComponent<RelationObject>(), "_mainObject", friend);
        Authored.With(relation, "_relationObject", owner);

        var byVariable = Board<ActorCVKVariableFinder>(
            "_actorCVKRelativeSetups",
            Named(new ActorCVKRelativeSetup { ActorCVK = friendKey }, _coins, _lives)
        );
        Assert.False(byVariable.HasKey(_coins, true));
        byVariable.SetValueOrCreateNewAndSet(friendKey, friend);
        var byRelation = Board<RelativeVariableFinder>(
            "_relativeSetups",
            Named(new RelativeSetup { RelationStack = relation }, _coins, _lives)
        );
        foreach (var board in new[] { byVariable, byRelation })
        {
            Assert.Same(friend.VariableBlackboard.Get(_coins, false), board.Get(_coins, false));
            // The setups list _lives, but the friend's blackboard does not contain it, so being
            // listed is not enough for a key to be found.
            Assert.False(board.HasKey(_lives, true));
        }

        // The new friend's blackboard is the searching board itself, so the lookup comes back to
        // its starting point and has to stop there.
        byVariable.SetValueOrCreateNewAndSet(friendKey, Actor(byVariable));
        Assert.False(byVariable.HasKey(_coins, true));
        // The friend variable is missing only during the first HasKey call on byVariable, before
        // it is assigned.
        ExpectError("Key = friend not contained");
    }

    [Fact]
    public void Cyclic_finder_search_ends_without_a_result()
    {
        BlackboardKey[] keys = [new(), new()];
        foreach (var key in keys)
        {
            // Each board refers to both keys, so it can reach itself directly as well as through
            // the other board. The setups may name a key before it is registered, because keys are
            // resolved when a search runs.
            var board = Board<GlobalVariableFinder>(
                "_globalVariableFindSetups",
                new GlobalVariableFindSetup { BlackboardKey = keys[0], CheckForAnything = true },
                new GlobalVariableFindSetup { BlackboardKey = keys[1], CheckForAnything = true }
            );
            GlobalBlackboardKeeper.Add(key, board);
        }
        var first = GlobalBlackboardKeeper.Get(keys[0])!;
        Assert.False(first.HasKey(_coins, true));
        Assert.Null(first.Get(_coins, false));
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Invalid_finder_setup_entries_do_not_affect_valid_ones()
    {
        var (first, second) = (Global((_coins, 1)), Global((_coins, 2), (_lives, 3)));
        // The null key and the second listing of _coins are the two invalid entries, matching the
        // two errors. The first listing keeps _coins at 1, and _lives still resolves to 3 through
        // the second setup.
        var board = Board<GlobalVariableFinder>(
            "_globalVariableFindSetups",
            Setup(first, _coins, null),
            Setup(second, _coins, _lives)
        );
        Assert.Equal((1, 3), (board.Get(_coins, false)!.Value, board.Get(_lives, false)!.Value));
        Assert.Equal(2, ExpectedErrors().Length);
    }

    /// <summary>
    /// Without keys the setup accepts any key. A null among the keys still counts towards the
    /// length, so such a setup remains a listed one.
    /// </summary>
    private static GlobalVariableFindSetup Setup(BlackboardKey key, params CustomVariableKey?[] keys) =>
        Named(new GlobalVariableFindSetup { BlackboardKey = key, CheckForAnything = keys.Length == 0 }, keys);

    private static TSetup Named<TSetup>(TSetup setup, params CustomVariableKey?[] keys)
        where TSetup : FinderSetup => Authored.With(setup, "_selfKeys", keys.ToList());

    /// <summary>
    /// The actor is added to the scene object of the blackboard, so both share one object and the
    /// field links them directly.
    /// </summary>
    private static Actor Actor(ConfigurableBlackboard blackboard) =>
        Authored.With(blackboard.SceneObject.AddComponent<MonoActor>(), "_vantorVariableBlackboard", blackboard);

    private static BlackboardKey Global(params (intCVK Key, int Value)[] values)
    {
        var key = new BlackboardKey();
        GlobalBlackboardKeeper.Add(key, Filled(values));
        return key;
    }

    private static ConfigurableBlackboard Filled(params (intCVK Key, int Value)[] values)
    {
        var board = new SceneObject("source").AddComponent<ConfigurableBlackboard>();
        foreach (var (key, value) in values)
            board.SetValueOrCreateNewAndSet(key, value);
        return board;
    }

    private static ConfigurableBlackboard Board<TFinder>(string field, params FinderSetup[] setups)
        where TFinder : VariableFinder, new()
    {
        var owner = new SceneObject("board");
        var finder = owner.AddComponent<TFinder>();
        // The finder's field is a list of the concrete setup type, which a list of FinderSetup
        // could not be assigned to. The type is taken from the first setup, so at least one is
        // required, and Add throws if a later one has an incompatible type.
        var list = (System.Collections.IList)
            Activator.CreateInstance(typeof(List<>).MakeGenericType(setups[0].GetType()))!;
        foreach (var setup in setups)
            list.Add(setup);
        Authored.With(finder, field, list);
        return Authored.With(
            owner.AddComponent<ConfigurableBlackboard>(),
            "_variableFinders",
            new List<VariableFinder> { finder }
        );
    }
}
