/*
 * Checks which actor a field reads from when its options send it to a target, a main behaviour or
 * a relation. The constructor builds a fixed world: hero, enemy, sword and axe hold the speeds 1,
 * 2, 3 and 4, so the number a field returns tells which actor it reached. The hero's target and
 * main both point to the enemy, the hero's weapon is the sword and the enemy's weapon is the axe.
 * Tests set up a field, resolve it with one of the Get methods and compare the number.
 */
namespace Tests;

/// <summary>Tests fields that resolve variables on other actors.</summary>
public sealed class RelatedFieldTests : EngineTest
{
    private readonly floatCVK _speed = Keys.Make<floatCVK>("Speed");
    private readonly ActorCVK _targetKey = Keys.Make<ActorCVK>("Target");
    private readonly IMainBehaviourCVK _mainKey = Keys.Make<IMainBehaviourCVK>("Main");
    private readonly RelationKey _weapon = new();
    private readonly MonoActor _hero;
    private readonly MonoActor _enemy;
    private readonly MonoActor _sword;
    private readonly MonoActor _axe;
    private readonly RelationStackDefinition _path;

    public RelatedFieldTests()
    {
        (_hero, _enemy, _sword, _axe) = (Actors.Make("h"), Actors.Make("e"), Actors.Make("s"), Actors.Make("a"));
        _hero.Hold(_speed, 1);
        _enemy.Hold(_speed, 2);
        _sword.Hold(_speed, 3);
        _axe.Hold(_speed, 4);
        _hero.Hold(_targetKey, _enemy);
        _hero.Hold(_mainKey, _enemy);
        _hero.AddRelation(_weapon, _sword);
        _enemy.AddRelation(_weapon, _axe);
        _path = new SceneObject("Path").AddComponent<RelationStackDefinition>();
        // The path carries its own start, the hero, which is used unless a lookup supplies another
        // one.
        Authored.With(_path, "_relationObject", _hero.RelationObject);
        Authored.With(_path, "_relationStack", new[] { _weapon });
    }

    /// <summary>
    /// A result of 1 is the hero's own blackboard, where the lookup starts. ByActor alone does not
    /// leave it, but combined with Global or FromRelation it leads to the enemy first, and from
    /// there FromRelation goes on to the axe, giving 4. Global with only FromRelation stays at 1,
    /// so the path is not followed.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData((int)VariableFieldOptions.ByActor, 1)]
    [InlineData((int)VariableFieldOptions.ByMain, 2)]
    [InlineData((int)VariableFieldOptions.FromRelation, 3)]
    [InlineData((int)(VariableFieldOptions.FromRelation | VariableFieldOptions.ByActor), 4)]
    [InlineData((int)(VariableFieldOptions.FromRelation | VariableFieldOptions.ByMain), 4)]
    [InlineData((int)(VariableFieldOptions.Global | VariableFieldOptions.ByActor), 2)]
    [InlineData((int)(VariableFieldOptions.Global | VariableFieldOptions.ByMain), 2)]
    [InlineData((int)(VariableFieldOptions.Global | VariableFieldOptions.FromRelation), 1)]
    [InlineData(
        (int)(VariableFieldOptions.Global | VariableFieldOptions.ByActor | VariableFieldOptions.FromRelation),
        4
    )]
    public void Field_options_select_the_actor_whose_variable_is_resolved(int options, float expected)
    {
        var global = new BlackboardKey();
        // The global blackboard is the hero's, so the global cases find the same target and main
        // keys as the local ones.
        GlobalBlackboardKeeper.Add(global, _hero.VariableBlackboard);
        var field = new VarField<floatCVK, float>((VariableFieldOptions)options)
        {
            Key = _speed,
            ActorCVK = _targetKey,
            MainCVK = _mainKey,
            BlackboardKey = global,
        };
        Authored.With(field, "_relationStackDefiner", _path);
        Assert.Equal(expected, field.Get(_hero.VariableBlackboard)!.Value);
    }

    [Fact]
    public void Overriding_relation_replaces_the_start_of_the_path()
    {
        var field = new RelationVariableField<floatCVK, float>
        {
            Key = _speed,
            Options = VariableFieldOptions.FromRelation,
        };
        Authored.With(field, "_relationStackDefiner", _path);
        field.Get(_hero.VariableBlackboard, _enemy, useOverridingRelation: true);
        Assert.Equal(4, field.Value);
        // GetByMain keeps the start stored in the path, so it reaches the hero's sword even though
        // the enemy is passed in.
        field.GetByMain(_enemy);
        Assert.Equal(3, field.Value);
        // With an empty path the start itself is the result, here the enemy.
        field.GetFromRelation(_enemy, []);
        Assert.Equal(2, field.Value);
    }

    [Fact]
    public void Relation_path_needs_no_local_blackboard()
    {
        var field = new RelationVariableField<floatCVK, float>
        {
            Key = _speed,
            Options = VariableFieldOptions.FromRelation,
        };
        Authored.With(field, "_relationStackDefiner", _path);
        field.Get(null);
        Assert.Equal(3, field.Value);
    }

    [Fact]
    public void Missing_link_in_the_path_resolves_to_null_and_logs_one_error()
    {
        var field = new VariableField<floatCVK, float>
        {
            Key = _speed,
            Options = VariableFieldOptions.ByActor,
            ActorCVK = _targetKey,
        };
        Assert.Equal(2, field.Get(_hero.VariableBlackboard)!.Value);

        // The target variable still exists on the hero after this, but the enemy it refers to is
        // destroyed.
        DestroyNow(_enemy.SceneObject);
        Assert.Null(field.Get(_hero.VariableBlackboard));
        Assert.Single(ExpectedErrors());

        // FromRelation without a path definer has nothing to follow, so this resolves to null too.
        // The error count runs on across the test.
        var related = new VarField<floatCVK, float>(VariableFieldOptions.FromRelation) { Key = _speed };
        Assert.Null(related.Get(_hero.VariableBlackboard));
        Assert.Equal(2, ExpectedErrors().Length);

        // The target becomes the sword, whose relation component is gone, so the path breaks at
        // its start and not at a missing key.
        DestroyNow(_sword.GetComponent<RelationObject>()!);
        _hero.VariableBlackboard.SetValueOrCreateNewAndSet(_targetKey, _sword);
        Authored.With(related, "_relationStackDefiner", _path);
        (related.Options, related.ActorCVK) = (related.Options | VariableFieldOptions.ByActor, _targetKey);
        Assert.Null(related.Get(_hero.VariableBlackboard));
        Assert.Equal(3, ExpectedErrors().Length);
    }

    [Fact]
    public void Asset_field_starts_its_path_at_the_given_object()
    {
        var field = new AssetRelationVariableField<floatCVK, float>
        {
            Key = _speed,
            Options = VariableFieldOptions.FromRelation,
        };
        // No path is set yet, so the given enemy itself is read.
        field.Get(_hero.VariableBlackboard, _enemy);
        Assert.Equal(2, field.Value);
        var path = Authored.With((object)new ExactRelationStackDefinitionSetup(), "_relationStack", new[] { _weapon });
        Authored.With(field, "_relationStackDefiner", path);
        field.Get(null, _enemy);
        Assert.Equal(4, field.Value);
    }

    /// <summary>
    /// The last column is the value at the end of the weapon path. The sword, used as executor, has
    /// no weapon relation, so that case falls to 0 and logs an error.
    /// </summary>
    [Theory]
    [InlineData(EffectRelationVariableField.MainType.Source, 1, 3)]
    [InlineData(EffectRelationVariableField.MainType.Target, 2, 4)]
    [InlineData(EffectRelationVariableField.MainType.Executor, 3, 0)]
    public void Effect_field_resolves_on_the_selected_main_of_the_effect(
        EffectRelationVariableField.MainType main,
        float own,
        float related
    )
    {
        var effect = new SceneObject("Effect").AddComponent<Effect>();
        (effect.Source, effect.Target) = (_hero, _enemy);
        // Entering with the sword makes it the executor of the effect.
        effect.CheckoutEnter(_sword);
        var field = new EffectRelationVariableField<floatCVK, float> { Key = _speed };
        Authored.With(field, "_byType", main);
        field.Get(effect);
        Assert.Equal(own, field.Value);

        var path = Authored.With((object)new ExactRelationStackDefinitionSetup(), "_relationStack", new[] { _weapon });
        field.Get(effect, fromRelation: true, (ExactRelationStackDefinitionSetup)path);
        Assert.Equal(related, field.Value);
        if (related == 0)
            ExpectError("No blackboard to find Speed in");
    }

    /// <summary>
    /// Gives the field a real state with settable Source and Target. The test leaves the blackboard
    /// and actor members null, so the lookup has to go through the main behaviours.
    /// </summary>
    private sealed class Effect : MonoStateComponent, IEffectState
    {
        public HashSet<GenericKey> Tags { get; } = [];
        public IMainBehaviour? Source { get; set; }
        public IMainBehaviour? Target { get; set; }
        public IVariableBlackboard? SourceBlackboard { get; set; }
        public IActor? SourceActor { get; set; }
        public IVariableBlackboard? TargetBlackboard { get; set; }
        public IActor? TargetActor { get; set; }
    }
}
