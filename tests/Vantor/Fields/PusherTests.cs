/*
 * Checks components that put scene objects or their components into blackboard variables and take
 * them out again when destroyed. The constructor registers one blackboard under a global key, and
 * pushers reach it through that key rather than by direct reference. Tests fill the private fields
 * of a pusher through Authored, let a frame run so that it pushes, and then read the variable by
 * its key. The fields must be set before that frame, since the push uses them.
 */
namespace Tests;

public sealed class PusherTests : EngineTest
{
    private readonly BlackboardKey _global = new();
    private readonly ScriptableVariableBlackboard _blackboard = new();
    private readonly IListSceneObjectCVK _list = Keys.Make<IListSceneObjectCVK>("List");
    private readonly TransformCVK _player = Keys.Make<TransformCVK>("Player");

    public PusherTests()
    {
        GlobalBlackboardKeeper.Add(_global, _blackboard);
    }

    [Fact]
    public void Pushed_objects_stay_in_the_global_list_until_the_pusher_is_destroyed()
    {
        var pushed = new SceneObject("Pushed");
        var first = Pusher(pushed);
        var second = Pusher(pushed);
        Runtime.Frame(0.1f);
        // The list keeps one entry per pusher, not per object, so the same object appears twice.
        Assert.Equal([pushed, pushed], _list.Get(_blackboard)!.Value);

        DestroyNow(first.SceneObject);
        // The first pusher has already removed its entry on destruction, and another remove must
        // not take the entry of the second. In the same way, a repeated TryPush adds nothing.
        first.TryRemove();
        Assert.Equal([pushed], _list.Get(_blackboard)!.Value);
        second.TryPush();
        Assert.Single(_list.Get(_blackboard)!.Value);
    }

    [Fact]
    public void Pusher_can_add_to_a_list_created_by_the_blackboard()
    {
        _blackboard.CreateAdd(_list);
        // Leaves a variable that exists but holds no list, so the pusher has to supply the list
        // itself.
        _blackboard.GetBoxed(_list)!.BoxedValue = null;
        var pusher = new SceneObject("Pusher").AddComponent<ListElementPusher>();
        Authored.With(pusher, "_blackboardKey", _global);
        Authored.With(pusher, "_variableCVK", _list);
        Authored.With(pusher, "_object", pusher.SceneObject);
        Authored.With(pusher, "_removeOnDestroy", true);
        Runtime.Frame(0.1f);
        Assert.Equal([pusher.SceneObject], _list.Get(_blackboard)!.Value);
        DestroyNow(pusher.SceneObject);
        Assert.Empty(_list.Get(_blackboard)!.Value);
    }

    [Fact]
    public void Component_is_pushed_into_a_signaling_list_and_removed_although_it_was_destroyed_first()
    {
        var (board, key) = (new SceneObject("Board").AddComponent<VariableBlackboard>(), new BlackboardKey());
        GlobalBlackboardKeeper.Add(key, board);
        var actors = Keys.Make<SignalingListIActorCVK>("Actors");
        var actor = Actors.Make("Pushed");
        var pusher = Authored.Make<ListElementPusher>(
            ("_blackboardKey", key),
            ("_variableCVK", actors),
            ("_object", actor.SceneObject),
            ("_removeOnDestroy", true)
        );
        Frames(1);
        Assert.Same(actor, Assert.Single(actors.Get(board)!.Value));

        // The actor component goes before the pusher, so removal cannot rely on finding it on its
        // scene object again.
        DestroyNow(actor);
        DestroyNow(pusher.SceneObject);
        Assert.Empty(actors.Get(board)!.Value);
    }

    [Fact]
    public void Multi_pusher_uses_its_blackboard_for_entries_and_clears_them_without_raising_events()
    {
        var pusher = new SceneObject("Player").AddComponent<ObjectPusher>();
        var own = new BlackboardKey();
        // The first two entries use the key of the pusher. The third insists on its own key, which
        // is registered nowhere, so it is expected to stay unpushed.
        List<ObjectPushInfo> infos =
        [
            new(_player) { ObjectValue = pusher.SceneObject },
            new(_list) { IsListPush = true, ObjectList = [pusher.SceneObject] },
            new(_player) { IsUniqueBlackboardKey = true, BlackboardKey = own },
        ];
        Authored.With(pusher, "_sendMultiple", true);
        Authored.With(pusher, "_blackboardKey", _global);
        Authored.With(pusher, "_pushList", infos);
        Runtime.Frame(0.1f);

        var variable = _player.Get(_blackboard)!;
        Assert.Same(pusher.Transform, variable.Value);
        Assert.Equal([true, true, false], infos.Select(info => info.IsPushed));
        // Clearing is unconditional: the variable ends up null although it no longer holds the
        // pushed transform, and the handler added next fails the test if that raises an event.
        variable.Value = new SceneObject("Other").Transform;
        variable.onVariableValueChanged += _ => Assert.Fail("recorded");
        DestroyNow(pusher.SceneObject);
        Assert.Null(variable.Value);
        Assert.Empty(_list.Get(_blackboard)!.Value);
    }

    [Fact]
    public void Pushers_create_missing_variables_in_a_graph_blackboard()
    {
        var (board, key) = (
            new SceneObject("Board").AddComponent<Vantor.Flowix.GlobalBlackboard>(),
            new BlackboardKey()
        );
        GlobalBlackboardKeeper.Add(key, board);
        var pushed = new SceneObject("Pushed");
        // Neither variable exists on this board beforehand, so both pushers have to create theirs.
        Pusher(pushed, key);
        Authored.Make<ObjectPusher>(("_blackboardKey", key), ("_variableCVK", _player), ("_object", pushed));
        Frames(1);
        Assert.Equal([pushed], _list.Get(board)!.Value);
        Assert.Same(pushed.Transform, _player.Get(board)!.Value);
    }

    /// <summary>
    /// Relies on With returning the object it was given.
    /// </summary>
    private SceneObjectPusher Pusher(SceneObject pushed, BlackboardKey? key = null)
    {
        var pusher = new SceneObject("Pusher").AddComponent<SceneObjectPusher>();
        Authored.With(pusher, "_blackboardKey", key ?? _global);
        Authored.With(pusher, "_sceneObject", pushed);
        return Authored.With(pusher, "_sceneObjectListCVK", _list);
    }
}
