/*
 * Verifies what sets the concrete variable classes apart: what each counts as a change, which
 * class the factory picks, how ints round, and how tagged contributions combine. The change table
 * runs through reflection, since its value type is known only at run time, and ends in
 * CountChanges, which counts the events of one typed write. The contribution tests show three
 * behaviours: a sum kept beside the value, a sum that is the value, and a plain overwrite.
 */
namespace Tests;

public sealed class VariableKindTests : EngineTest
{
    private static readonly object Instance = new Version(1, 0);

    /// <summary>
    /// Columns are the variable type, old value, new value and whether an event is due. NaN never
    /// equals itself, so writing it again counts as a change. Vector3 ignores a step of 1e-6, while
    /// Vector2 reports 1e-5. A negated quaternion is a change even though it describes the same
    /// rotation. ClassVariable compares references, so an equal but separate string or Version
    /// counts, whereas CustomVariable uses value equality and stays silent.
    /// </summary>
    public static readonly TheoryData<Type, object?, object?, bool> Writes = new()
    {
        { typeof(FloatVariable), float.NaN, float.NaN, true },
        { typeof(DoubleVariable), 1.0, 1.0, false },
        { typeof(BoolVariable), false, true, true },
        { typeof(Vector3Variable), Vector3.Zero, new Vector3(1e-6f, 0, 0), false },
        { typeof(Vector2Variable), Vector2.Zero, new Vector2(1e-5f, 0), true },
        { typeof(QuaternionVariable), Quaternion.Identity, -Quaternion.Identity, true },
        { typeof(StringVariable), null, "", false },
        { typeof(StringVariable), "a", "A", true },
        { typeof(StringVariable), "a", new string('a', 1), false },
        { typeof(ClassVariable<string>), "a", new string('a', 1), true },
        { typeof(ClassVariable<Version>), Instance, new Version(1, 0), true },
        { typeof(CustomVariable<Version>), Instance, new Version(1, 0), false },
        { typeof(CustomVariable<Version>), Instance, null, true },
        { typeof(CustomVariable<Version>), null, null, false },
        { typeof(CustomVariable<DayOfWeek>), DayOfWeek.Friday, DayOfWeek.Friday, false },
        { typeof(CustomVariable<DateTime>), new DateTime(1), new DateTime(2), true },
        { typeof(CustomVariable<Color>), new Color(1, 1, 1, 1), new Color(1, 1, 1, 0.5f), true },
    };

    [Theory]
    [MemberData(nameof(Writes))]
    public void Each_variable_type_detects_changes_by_its_own_equality(
        Type kind,
        object? old,
        object? value,
        bool changes
    )
    {
        // CountChanges has to stay public, because GetMethod with just a name does not find
        // private methods.
        var count = typeof(VariableKindTests).GetMethod(nameof(CountChanges))!;
        var variable = (IVariable)Activator.CreateInstance(kind)!;
        // The old value is set before CountChanges subscribes, so it cannot add to the count.
        variable.BoxedValue = old;
        var changed = count.MakeGenericMethod(variable.ValueType).Invoke(null, [variable, value]);
        Assert.Equal(changes ? 1 : 0, changed);
        // The new value is readable afterwards even when no event was due, as with the 1e-6
        // vector.
        Assert.Equal(value, variable.BoxedValue);
    }

    public static int CountChanges<T>(IVariable<T> variable, object? value)
    {
        var changes = 0;
        variable.onVariableValueChanged += _ => changes++;
        variable.Value = (T?)value;
        return changes;
    }

    [Fact]
    public void Factory_selects_the_variable_class_by_value_type()
    {
        Assert.IsType<FloatVariable>(PreconfiguredVariableFactory.Create<float>(typeof(float)));
        Assert.IsType<Vector3Variable>(PreconfiguredVariableFactory.Create<Vector3>(typeof(Vector3)));
        Assert.IsType<ComponentVariable<Collider>>(PreconfiguredVariableFactory.Create<Collider>(typeof(Collider)));
        Assert.IsType<EngineObjectVariable<SceneObject>>(
            PreconfiguredVariableFactory.Create<SceneObject>(typeof(SceneObject))
        );
        // A string gets the reference-comparing ClassVariable here and not StringVariable; enums
        // and interfaces fall back to CustomVariable.
        Assert.IsType<ClassVariable<string>>(PreconfiguredVariableFactory.Create<string>(typeof(string)));
        Assert.IsType<CustomVariable<DayOfWeek>>(PreconfiguredVariableFactory.Create<DayOfWeek>(typeof(DayOfWeek)));
        Assert.IsType<CustomVariable<IVariable>>(PreconfiguredVariableFactory.Create<IVariable>(typeof(IVariable)));
        // The type argument and the runtime type must agree, otherwise the result is null.
        Assert.Null(PreconfiguredVariableFactory.Create<string>(typeof(int)));
    }

    [Fact]
    public void Component_variable_caches_the_last_transform_and_treats_a_destroyed_component_as_null()
    {
        var component = new SceneObject("thing").AddComponent<AudioSource>();
        var variable = new ComponentVariable<AudioSource> { Value = component };
        var changes = 0;
        variable.onVariableValueChanged += _ => changes++;
        DestroyNow(component);
        // The destroyed component already counts as null, so this is no change, and the cached
        // transform remains readable.
        variable.Value = null;
        Assert.Equal(0, changes);
        Assert.Same(component.Transform, variable.ComponentTransform);
    }

    /// <summary>
    /// Halves go to the even neighbour, so 2.5 gives 2 and 3.5 gives 4, and values beyond the int
    /// range are clamped.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    [InlineData(-2.5f, -2)]
    [InlineData(2.6f, 3)]
    [InlineData(1e20f, int.MaxValue)]
    public void Int_variable_rounds_a_float_write(float written, int stored)
    {
        var variable = new IntVariable();
        Assert.Equal(stored, variable.SetWithFloat(written));
        Assert.Equal(stored, variable.Value);
        variable.IsLocked = true;
        // A locked variable ignores the write and returns what it holds, not the rounded argument.
        Assert.Equal(stored, variable.SetWithFloat(0));
    }

    [Fact]
    public void Int_variable_sums_contributions_without_changing_its_value()
    {
        var variable = new IntVariable { Value = 7 };
        Assert.Equal(7, variable.ContributionValue);
        // The first contribution records the current 7 as "Default". Writing 20 to the value later
        // does not touch that record, so the sum is 7 + 3 = 10.
        variable.SetContribution("a", 3);
        variable.Value = 20;
        Assert.Equal((10, 7, 3, 0), (variable.ContributionValue, Part("Default"), Part("a"), Part("b")));
        variable.SetContribution("a", 5);
        variable.RemoveContribution("b");
        Assert.Equal(12, variable.ContributionValue);
        variable.RemoveContribution("a");
        Assert.Equal(7, variable.ContributionValue);

        variable.RegisterChangeDelegator(write => write.FinalValue = Math.Min(write.NewValue, 10));
        // The delegated form does write the value: 7 + 8 = 15 is capped to 10, and the part of "a"
        // is cut to 3 so that the parts still add up to 10. A rejected write leaves the parts as
        // they were.
        variable.SetContributionDelegated("a", 8);
        Assert.Equal((10, 10, 3), (variable.Value, variable.ContributionValue, Part("a")));
        variable.RegisterChangeDelegator(write => write.ShouldChange = false);
        variable.SetContributionDelegated("a", 1);
        Assert.Equal((10, 3), (variable.ContributionValue, Part("a")));

        int Part(string tag) => variable.GetContribution(tag);
    }

    [Fact]
    public void Vector_variable_equals_the_sum_of_its_contributions()
    {
        var variable = new Vector3Variable { Value = Vector3.UnitX };
        var changes = 0;
        variable.onVariableValueChanged += _ => changes++;
        // The existing value becomes the "Default" part, so the sum is (1, 2, 0) and one event
        // fires. Removing the tag a second time raises nothing.
        variable.SetContribution("push", new Vector3(0, 2, 0));
        Assert.Equal((new Vector3(1, 2, 0), 1), (variable.Value, changes));
        variable.RemoveContribution("push");
        variable.RemoveContribution("push");
        Assert.Equal((Vector3.UnitX, 2), (variable.Value, changes));
        variable.SetContributionDelegated("push", Vector3.One);
        Assert.Equal(["Not implemented for Vector3!"], ExpectedErrors());
        // Removing "Default" leaves zero, which shows that the delegated call added nothing beyond
        // its logged error.
        variable.RemoveContribution("Default");
        Assert.Equal(Vector3.Zero, variable.Value);
    }

    [Fact]
    public void Variable_without_a_contribution_handler_takes_a_contribution_as_its_value()
    {
        Check(new FloatVariable(), 2f);
        Check(new BoolVariable(), true);

        static void Check<T>(CustomVariable<T> variable, T value)
        {
            // Without a handler the tag is ignored: the contribution overwrites the value, any tag
            // reads it back, and no tag is reported as present.
            variable.SetContribution("any", value);
            Assert.Equal(value, variable.Value);
            Assert.Equal(value, variable.GetContribution("other"));
            Assert.Equal(value, variable.ContributionValue);
            Assert.False(variable.ContainsContribution("any"));
            variable.RemoveContribution("any");
        }
    }
}
