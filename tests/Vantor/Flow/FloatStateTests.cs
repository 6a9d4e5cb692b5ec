/*
 * Runs states that read, limit, compare or change numeric variables, mostly on one actor that is
 * begun before each test. The usual path is to make keys, let the actor hold variables under them,
 * build a state that knows the keys, enter it and then change values or run frames. `Hold` returns
 * the variable, so a test can write to it and read it directly. Many tests also act after the
 * exit, to show that a state stops reacting once it is left.
 */
namespace Tests;

public sealed class FloatStateTests : EngineTest
{
    private readonly MonoActor _actor;

    /// <summary>
    /// The test framework makes a new instance for every case, so each one starts with a fresh,
    /// running actor.
    /// </summary>
    public FloatStateTests()
    {
        _actor = Actors.Make("Actor");
        _actor.InitializeIfNot();
        _actor.Begin();
    }

    /// <summary>
    /// A rate of 10 over a frame of 0.1 seconds moves 1 unit, and the critical tag doubles that to
    /// 2. From 5.5 only 0.5 can be given before the minimum of 5; from 11.5 only 0.5 can be taken
    /// before the maximum of 12.
    /// </summary>
    [Theory]
    [InlineData("restore", 10, 0, 9, 1)]
    [InlineData("restore critical", 10, 0, 8, 2)]
    [InlineData("restore", 5.5, 0, 5, 0.5)] // The actor's resource stops at its minimum of 5,
    [InlineData("restore", 4, 3, 5, 2)] // and is refilled from the target when below it.
    [InlineData("restore", 10, 20, 10, 20)] // Nothing is transferred to a full target.
    [InlineData("leach", 10, 3, 11, 2)]
    [InlineData("leach", 11.5, 3, 12, 2.5)] // The actor's resource is capped at 12.
    [InlineData("", 10, 3, 10, 3)]
    public void Resource_transfer_follows_the_target_tags(
        string tags,
        float source,
        float target,
        float sourceAfter,
        float targetAfter
    )
    {
        var pool = Keys.Make<floatCVK>();
        var (rate, minimum, maximum, aim) = (
            Keys.Make<floatCVK>(),
            Keys.Make<floatCVK>(),
            Keys.Make<floatCVK>(),
            Keys.Make<TransformCVK>()
        );
        var other = Actors.Make("Other");
        other.Begin();
        Authored.With(other.SceneObject.AddComponent<TagContainer>(), "_tagList", tags.Split(' ').ToList());
        var own = _actor.Hold(pool, source);
        var others = other.Hold(pool, target);
        others.AllMustBeDelegated = true;
        // The target itself limits each write to 20. At 20 it accepts nothing, and the source must
        // then keep its 10, so the state has to go by what was accepted and not by what it
        // offered.
        others.RegisterChangeDelegator(write => write.FinalValue = Math.Min(write.NewValue, 20));
        _actor.Hold(rate, 10);
        _actor.Hold(minimum, 5);
        _actor.Hold(maximum, 12);
        _actor.Hold(aim, other.Transform);
        var state = Authored.Make<TransferFloatVariable>(
            ("_transferRateCVK", rate),
            ("_transferPoolCVK", pool),
            ("_sourceMinimumPoolCVK", minimum),
            ("_sourceMaximumPoolCVK", maximum),
            ("_currentTargetCVK", aim),
            ("_restoreTag", "restore"),
            ("_leachingTag", "leach"),
            ("_criticalTag", "critical")
        );

        state.CheckoutEnter(_actor);
        Runtime.Frame(0.1f);
        state.CheckoutExit();
        // A frame after the exit must transfer nothing, or the expected amounts would be exceeded.
        Runtime.Frame(0.1f);

        Assert.Equal((sourceAfter, targetAfter), (own.Value, others.Value));
    }

    [Fact]
    public void Clamped_variable_stays_within_changing_limits()
    {
        var (key, maxKey) = (Keys.Make<floatCVK>(), Keys.Make<floatCVK>());
        var (value, max) = (_actor.Hold(key, 15), _actor.Hold(maxKey, 10));
        // Only the current value and the maximum are given; the lower limit then works out as 0,
        // as the write of -3 shows.
        var clamp = new FloatClampState.ClampDelegator();
        Authored.With(clamp, "_current", new VariableField<floatCVK, float> { Key = key });
        Authored.With(clamp, "_max", new VariableField<floatCVK, float> { Key = maxKey });
        var state = Authored.Make<FloatClampState>(("_delegators", new List<FloatClampState.ClampDelegator> { clamp }));

        state.CheckoutEnter(_actor);
        // Entering corrects a value that is already too high, from 15 to 10, without waiting for a
        // write.
        Assert.Equal(10, value.Value);
        max.Value = 8;
        // The limit acts on delegated writes, and it uses the maximum of that moment, 8 instead of
        // the 10 present on entering.
        value.SetValueDelegated(12, false, false, null);
        Assert.Equal(8, value.Value);
        value.SetValueDelegated(-3, false, false, null);
        Assert.Equal(0, value.Value);
        state.CheckoutExit();
        value.SetValueDelegated(12, false, false, null);
        // After the exit 12 is kept although the maximum is still 8.
        Assert.Equal(12, value.Value);
    }

    [Fact]
    public void Flag_tracks_a_comparison_only_while_its_state_runs()
    {
        var (valueKey, boundKey, atMostKey, atLeastKey) = (
            Keys.Make<floatCVK>(),
            Keys.Make<floatCVK>(),
            Keys.Make<boolCVK>(),
            Keys.Make<boolCVK>()
        );
        var (value, bound) = (_actor.Hold(valueKey, 2), _actor.Hold(boundKey, 2));
        var (atMost, atLeast) = (_actor.Hold(atMostKey, false), _actor.Hold(atLeastKey, false));
        MonoStateComponent[] states =
        [
            Authored.Make<FloatFlagState>(
                ("_value", new VariableField<floatCVK, float> { Key = valueKey }),
                ("_targetValue", new VariableField<floatCVK, float> { Key = boundKey }),
                ("_flag", new VariableField<boolCVK, bool> { Key = atMostKey })
            ),
            Authored.Make<FloatThresholdSetBoolState>(
                ("_valueCVK", valueKey),
                ("_thresholdCVK", boundKey),
                ("booleanCVK", atLeastKey)
            ),
        ];

        foreach (var state in states)
            state.CheckoutEnter(_actor);
        // Both values are 2 here: equality sets the first flag but not the second, which needs a
        // value above the threshold.
        Assert.Equal((true, false), (atMost.Value, atLeast.Value));
        value.Value = 3;
        Assert.Equal((false, true), (atMost.Value, atLeast.Value));
        // Changing the bound alone must also update both flags: 3 against 4 reverses the result of
        // 3 against 2.
        bound.Value = 4;
        Assert.Equal((true, false), (atMost.Value, atLeast.Value));
        foreach (var state in states)
            state.CheckoutExit();
        value.Value = 9;
        // With 9 against 4 running states would have swapped the flags; they keep their last
        // values instead.
        Assert.Equal((true, false), (atMost.Value, atLeast.Value));

        value.Value = 1;
        // The flag is reset so that entering has to change it to true and thereby calls the
        // handler below.
        atMost.Value = false;
        // Leaves the state from inside its own flag write, while it is still being entered. It
        // must not go on listening after that, so the later 9 may not clear the flag.
        atMost.onVariableValueChanged += _ => states[0].CheckoutExit();
        states[0].CheckoutEnter(_actor);
        value.Value = 9;
        Assert.True(atMost.Value);
    }

    /// <summary>
    /// The selected comparisons are joined by "or": smaller or equal holds for 5 and 5 because one
    /// part matches. With none selected the result is false, even for equal numbers.
    /// </summary>
    [Theory]
    [InlineData(CompareType.Smaller, 3, 5, true)]
    [InlineData(CompareType.Bigger | CompareType.Equal, 3, 5, false)]
    [InlineData(CompareType.Smaller | CompareType.Equal, 5, 5, true)]
    [InlineData(CompareType.Smaller, 5, 5, false)]
    [InlineData((CompareType)0, 5, 5, false)]
    public void Int_comparison_is_true_if_any_selected_comparison_matches(
        CompareType type,
        int first,
        int second,
        bool holds
    )
    {
        // Starts with the opposite of the expected result, so the test fails if the state writes
        // nothing.
        var stored = new VarField<boolCVK, bool>(!holds);
        var state = Authored.Make<IntValueCompareState>(
            ("compareType", type),
            ("storeVariable", stored),
            ("firstVariable", new VarField<intCVK, int>(first)),
            ("secondVariable", new VarField<intCVK, int>(second))
        );

        state.CheckoutEnter(null);

        Assert.Equal((holds, true), (stored.Value, state.IsFinished));
    }

    /// <summary>
    /// Each result comes from applying the modifier of 3 to a starting value of 10 a single time.
    /// </summary>
    [Theory]
    [InlineData(TriggerFloatModifyState.Operation.Multiply, 30)]
    [InlineData(TriggerFloatModifyState.Operation.Divide, 10 / 3f)]
    [InlineData(TriggerFloatModifyState.Operation.Subtract, 7)]
    [InlineData(TriggerFloatModifyState.Operation.Add, 13)]
    public void Trigger_modifies_each_actor_once_while_its_state_runs(
        TriggerFloatModifyState.Operation operation,
        float result
    )
    {
        var key = Keys.Make<floatCVK>();
        var zone = new SceneObject("Zone");
        zone.AddComponent<BoxCollider>().IsTrigger = true;
        var state = Authored.Make<TriggerFloatModifyState>(
            ("_modifiedValueCVK", key),
            ("_defaultModifierValue", 3f),
            ("_operation", operation),
            ("_triggerTag", "Body"),
            ("_triggerDetector", zone.AddComponent<TriggerDetector>())
        );
        var visitor = Actors.Make("Visitor");
        visitor.SceneObject.Tag = "Body";
        visitor.SceneObject.AddComponent<SphereCollider>();
        visitor.SceneObject.AddComponent<Rigidbody>().IsKinematic = true;
        var value = visitor.Hold(key, 10);

        state.CheckoutEnter(_actor);
        // The second visit must not count: multiplying twice, for example, would give 90 instead
        // of 30.
        Visit(2);
        Assert.Equal(result, value.Value, 4);
        state.CheckoutExit();
        // Restores the starting value so that any change by a visit after the exit would show.
        value.Value = 10;
        Visit(1);
        Assert.Equal(10, value.Value);

        // One pass puts the visitor into the zone at the origin for a frame and then moves it away
        // for another, so every pass is a new entry.
        void Visit(int times)
        {
            for (var i = 0; i < times; i++)
            {
                visitor.Transform.Position = Vector3.Zero;
                Runtime.Frame(0.04f);
                visitor.Transform.Position = new Vector3(9, 0, 0);
                Runtime.Frame(0.04f);
            }
        }
    }

    [Fact]
    public void Explosion_spawns_at_the_actor_and_receives_its_blackboard()
    {
        var (current, desired, scale) = (Keys.Make<floatCVK>(), Keys.Make<floatCVK>(), Keys.Make<floatCVK>());
        var (poolKey, sizeKey, backKey) = (
            Keys.Make<ISceneObjectPoolKeeperCVK>(),
            Keys.Make<TransformCVK>(),
            Keys.Make<IVariableBlackboardCVK>()
        );
        var explosion = Actors.Make("Explosion");
        // The blackboard slot starts as null and the scale as 0, so both checks at the end depend
        // on the state having written them.
        var (back, size) = (explosion.Hold(backKey, null!), explosion.Hold(scale, 0));
        explosion.SceneObject.SetActive(false);
        _actor.Transform.Position = new Vector3(1, 2, 3);
        // This scale has the length 5 (the root of 0 + 9 + 16), which is the size the explosion is
        // expected to receive.
        _actor.Transform.LocalScale = new Vector3(0, 3, 4);
        var value = _actor.Hold(current, 0);
        _actor.Hold(desired, 5);
        var pool = new SceneObject("Pool").AddComponent<GivingPool>();
        pool.Given = explosion.SceneObject;
        _actor.Hold(poolKey, pool);
        _actor.Hold(sizeKey, _actor.Transform);
        Authored.With(explosion, "_movementTransform", explosion.Transform);
        var state = Authored.Make<OnFloatExplosionState>(
            ("_currentValueCVK", current),
            ("_desiredValueCVK", desired),
            ("_modelSceneObjectPoolCVK", poolKey),
            ("_explosionActorBlackboardKey", backKey),
            ("_explosionPrefab", explosion.SceneObject),
            ("_scaleDefinerTransformOptCVK", sizeKey),
            ("_explosionScaleCVK", scale)
        );

        state.CheckoutEnter(_actor);
        value.Value = 4;
        // Neither a value below the desired 5 nor NaN may trigger the explosion; NaN makes ordered
        // comparisons false, so a negated check would let it through.
        value.Value = float.NaN;
        Assert.False(explosion.IsRunning);
        // Reaching the desired value exactly is enough.
        value.Value = 5;

        Assert.True(explosion.IsRunning && explosion.SceneObject.ActiveSelf);
        Assert.Equal((new Vector3(1, 2, 3), 5), (explosion.Transform.Position, size.Value));
        Assert.Same(_actor.VariableBlackboard, back.Value);
    }

    [Fact]
    public void Value_at_its_minimum_spawns_an_explosion_at_the_actor_and_stops_it()
    {
        var (current, minimum, pool) = (
            Keys.Make<floatCVK>(),
            Keys.Make<floatCVK>(),
            Keys.Make<ISceneObjectPoolKeeperCVK>()
        );
        var (health, floor, explosion) = (
            _actor.Hold(current, 5),
            _actor.Hold(minimum, 0),
            new SceneObject("Explosion")
        );
        var keeper = Authored.Make<GivingPool>();
        keeper.Given = explosion;
        _actor.Hold(pool, keeper);
        _actor.Transform.Position = Vector3.One;
        // The maximum is tied to the same variable as the minimum, so a health of 5 lies above
        // both and still must not set anything off.
        Authored
            .Make<ExplodeOnFloatAtMinimumState>(
                ("_current", new VariableField<floatCVK, float> { Key = current }),
                ("_min", new VariableField<floatCVK, float> { Key = minimum }),
                ("_max", new VariableField<floatCVK, float> { Key = minimum }),
                ("_pool", new VariableField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> { Key = pool }),
                ("_explosionPrefab", explosion),
                ("_alsoStopActor", true)
            )
            .CheckoutEnter(_actor);

        health.Value = 2;
        Assert.True(_actor.IsRunning);
        // Health stays at 2 and the minimum rises to meet it, so the state has to watch the limit
        // as well as the value.
        floor.Value = 2;
        Assert.Equal((false, Vector3.One), (_actor.IsRunning, explosion.Transform.Position));
    }

    /// <summary>
    /// Hands out one preset object whatever template is asked for, so a test can hold on to the
    /// instance that a state will spawn. No default pool is created, since `Retrieve` does not use
    /// one.
    /// </summary>
    private sealed class GivingPool : PointerModelSceneObjectPool
    {
        public SceneObject? Given;

        public override SceneObject? Retrieve(SceneObject template) => Given;

        protected override ISceneObjectPool? CreateDefaultPool(SceneObject template) => null;
    }
}
