/*
 * Checks how a relation object keeps relatives under a key: one is current and later ones wait in
 * a queue behind it. The constructor subscribes to the hero's events and records each as + or -
 * with the relative's name, so tests can check at the end which changes were announced. It
 * subscribes before any relation is added, since otherwise the first additions would be missing
 * from the list.
 */
namespace Tests;

public sealed class RelationObjectTests : EngineTest
{
    private readonly RelationKey _weapon = new();
    private readonly RelationKey _owner = new();
    private readonly RelationObject _hero;
    private readonly RelationObject _sword;
    private readonly RelationObject _axe;
    private readonly List<string> _events = [];

    public RelationObjectTests()
    {
        (_hero, _sword, _axe) = (Make("Hero"), Make("Sword"), Make("Axe"));
        _hero.onRelationAdded += (_, relative) => _events.Add("+" + relative.Name);
        _hero.onRelationRemoved += (_, relative) => _events.Add("-" + relative.Name);
    }

    [Fact]
    public void Queued_relative_is_promoted_without_events_when_the_current_one_is_removed()
    {
        _hero.TryAddRelation(_weapon, _sword);
        _hero.TryAddRelation(_weapon, _axe);
        Assert.Same(_sword, _hero.GetRelation(_weapon));
        // The index reaches into the queue, so 0 is the first relative waiting, not the current
        // one.
        Assert.Same(_axe, _hero.GetRelation(_weapon, 0));
        Assert.Equal([_sword], _hero.GetRelationObjects());

        _hero.TryRemoveRelation(_weapon, _sword);
        Assert.Same(_axe, _hero.GetRelation(_weapon));
        Assert.False(_hero.HasRelative(_sword));

        // The sword is no longer held, so this second removal changes nothing and raises no event.
        _hero.TryRemoveRelation(_weapon, _sword);
        _hero.TryRemoveRelation(_weapon, _axe);
        Assert.False(_hero.ContainsKey(_weapon));
        Assert.Equal(["+Sword", "-Axe"], _events);
    }

    [Fact]
    public void Removing_a_relation_by_key_does_not_promote_queued_relatives()
    {
        var bow = Make("Bow");
        _hero.TryAddRelation(_weapon, _sword);
        _hero.TryAddRelation(_weapon, _axe);
        // A null relative removes whatever is current. The axe stays queued without becoming
        // current, and surfaces only when the bow is later removed by name.
        _hero.TryRemoveRelation(_weapon, null);
        Assert.False(_hero.ContainsKey(_weapon));

        _hero.TryAddRelation(_weapon, bow);
        _hero.TryRemoveRelation(_weapon, bow);
        Assert.Same(_axe, _hero.GetRelation(_weapon));
        Assert.Equal(["+Sword", "-Sword", "+Bow"], _events);
    }

    [Fact]
    public void Authored_relations_load_on_first_use_and_invalid_ones_are_skipped()
    {
        RelationObject.Setup[] setups =
        [
            new() { RelationObject = _axe },
            new() { Key = _weapon, RelationObject = _sword },
            new() { Key = _weapon, RelationObject = _axe },
        ];
        Authored.With(_hero, "_relationSetupList", setups.ToList());
        // The setups are loaded neither by RemoveAllRelations nor by ContainsKey but by
        // AddRelation, so the authored sword takes the key before the axe arrives.
        _hero.RemoveAllRelations();
        Assert.False(_hero.ContainsKey(_weapon));

        _hero.AddRelation(_weapon, _axe);
        Assert.Same(_sword, _hero.GetRelation(_weapon));
        Assert.Empty(_events);
        Assert.Equal(3, ExpectedErrors().Length);
    }

    [Fact]
    public void Relation_path_follows_each_key_and_returns_null_at_a_missing_relative()
    {
        _hero.AddRelation(_weapon, _sword);
        _sword.AddRelation(_owner, _axe);
        Assert.Same(_hero, _hero.GetLinkedRelation([]));
        Assert.Same(_axe, _hero.GetLinkedRelation([_weapon, _owner]));
        Assert.Null(_hero.GetLinkedRelation([_owner, _weapon]));

        DestroyNow(_sword.SceneObject);
        Assert.Null(_hero.GetLinkedRelation([_weapon, _owner]));
    }

    private static RelationObject Make(string name) => new SceneObject(name).AddComponent<RelationObject>();
}
