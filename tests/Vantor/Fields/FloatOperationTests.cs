/*
 * Checks how float effects change a variable over frames. The constructor, which xUnit runs anew
 * for every test case, gives one actor a health of 8 and a pot of 100 and starts an operator on
 * it. Tests build an effect on the health with Effect, hand it to the operator, advance time with
 * Runtime.Frame and compare the variables. Stopping or querying an effect takes the same applier
 * and operator that were used to apply it.
 */
namespace Tests;

public sealed class FloatOperationTests : EngineTest
{
    private readonly floatCVK _health = Keys.Make<floatCVK>("Health");
    private readonly floatCVK _pot = Keys.Make<floatCVK>("Pot");
    private readonly MonoActor _actor;
    private readonly IVariable<float> _variable;
    private readonly IVariable<float> _transfer;
    private readonly FloatVariableOperatorComponent _operator;
    private readonly SceneObject _applier = new("Applier");

    public FloatOperationTests()
    {
        _actor = Actors.Make("Actor");
        _variable = _actor.Hold(_health, 8);
        _transfer = _actor.Hold(_pot, 100);
        _operator = _actor.SceneObject.AddComponent<FloatVariableOperatorComponent>();
        _operator.StartIfNot();
    }

    /// <summary>
    /// With health 8, modifier 4 and aux 10, the aux types combine aux and modifier first:
    /// AuxDivideAdd gives 8 + 10 / 4 = 10.5, and AuxMultiplySubtract gives 8 - 10 * 4 = -32.
    /// </summary>
    [Theory]
    [InlineData(FloatOperationType.Set, 4)]
    [InlineData(FloatOperationType.Add, 12)]
    [InlineData(FloatOperationType.Divide, 2)]
    [InlineData(FloatOperationType.Multiply, 32)]
    [InlineData(FloatOperationType.Subtract, 4)]
    [InlineData(FloatOperationType.AuxDivideAdd, 10.5)]
    [InlineData(FloatOperationType.AuxDivideSubtract, 5.5)]
    [InlineData(FloatOperationType.AuxMultiplyAdd, 48)]
    [InlineData(FloatOperationType.AuxMultiplySubtract, -32)]
    public void Transfer_moves_each_change_and_removal_reverts_all_of_them(FloatOperationType type, float expected)
    {
        var effect = Effect(type, FloatOperationMode.Persistent, 4);
        (effect.IsTransfer, effect.TransferModifiedCVK, effect.DefaultAux) = (true, _pot, 10);
        Apply(effect);
        Assert.Equal(8, _variable.Value);

        Runtime.Frame(0.1f);
        Assert.Equal(expected, _variable.Value);
        // What the health gains the pot loses, so the sum stays 108: Multiply takes the health
        // from 8 to 32 and the pot from 100 to 76.
        Assert.Equal(108, _variable.Value + _transfer.Value);

        Runtime.Frame(0.1f);
        effect.StopEffect(_applier, _operator);
        Assert.Equal((8, 100), (_variable.Value, _transfer.Value));
        Runtime.Frame(0.1f);
        Assert.Equal(8, _variable.Value);
    }

    [Fact]
    public void Timed_operation_expires_keeps_its_change_and_can_restart()
    {
        var effect = Effect(FloatOperationType.Add, FloatOperationMode.Duration, 1);
        effect.DefaultDuration = 0.3f;
        Apply(effect);
        Runtime.Frame(0.1f);
        Runtime.Frame(0.1f);
        Apply(effect);
        Frames(6, 0.1f);
        Assert.False(_operator.HasFloatOperation(_applier, effect));
        var after = _variable.Value;
        // Two frames bring 8 to 10, then the second Apply restarts the 0.3 seconds and three or
        // four more steps of 1 follow. Without the restart the value would stop at 12 or lower.
        Assert.InRange(after, 13, 14);

        Apply(effect);
        Runtime.Frame(0.1f);
        Assert.Equal(after + 1, _variable.Value);
    }

    [Fact]
    public void Instant_effect_completes_immediately_even_while_the_operator_is_stopped()
    {
        _operator.StopIfNot();
        var effect = Effect(FloatOperationType.Add, FloatOperationMode.Instant, 1);
        Apply(effect);
        Apply(effect);
        // Both applications count, 8 + 1 + 1, with no frame in between.
        Assert.Equal(10, _variable.Value);
        Assert.False(_operator.HasFloatOperation(_applier, effect));
    }

    [Fact]
    public void Actor_parameters_replace_the_fallbacks_even_when_null()
    {
        var effect = Effect(FloatOperationType.Add, FloatOperationMode.Instant, 1);
        (effect.ModifierCVK, effect.IsTransfer, effect.TransferModifiedCVK) = (_pot, true, _pot);
        // The trailing nulls are taken as given. Had they fallen back to the actor, the modifier
        // would be the pot's 100 and the pot would take part in the transfer; instead
        // DefaultModifier 1 applies and nothing is moved.
        effect.ApplyEffect(_applier, _operator, _actor, _actor, null, null, _actor, null);
        Assert.Equal((9, 100), (_variable.Value, _transfer.Value));
    }

    [Fact]
    public void Effect_removed_by_an_earlier_one_is_not_applied_again()
    {
        var damage = Effect(FloatOperationType.Subtract, FloatOperationMode.Persistent, 5);
        var heal = Effect(FloatOperationType.Add, FloatOperationMode.Persistent, 1);
        Apply(damage);
        Apply(heal);
        _variable.onVariableValueChanged += value =>
        {
            if (value < 0)
                heal.StopEffect(_applier, _operator);
        };
        // The first frame gives 8 - 5 + 1 = 4. In the second, 4 - 5 = -1 makes the handler stop
        // heal, which takes back its earlier 1 and leaves -2, and heal must not run later in that
        // frame.
        Runtime.Frame(0.1f);
        Assert.Equal(4, _variable.Value);
        Runtime.Frame(0.1f);
        Assert.Equal(-2, _variable.Value);

        // Destroying the actor reverts both steps of damage: -2 + 10 = 8.
        DestroyNow(_actor.SceneObject);
        Assert.Equal(8, _variable.Value);
        Runtime.Frame(0.1f);
        Assert.Equal(8, _variable.Value);
    }

    private void Apply(GeneralFloatOperationEffect effect) => effect.ApplyEffect(_applier, _operator, _actor, _actor);

    private GeneralFloatOperationEffect Effect(FloatOperationType type, FloatOperationMode mode, float modifier) =>
        new()
        {
            Type = type,
            Mode = mode,
            DefaultModifier = modifier,
            ModifiedCVK = _health,
        };
}
