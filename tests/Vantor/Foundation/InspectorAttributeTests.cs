/*
 * Checks how the DisableIf attributes turn their named arguments into a test value and flags, and
 * which arguments their constructor rejects.
 */
namespace Tests;

public sealed class InspectorAttributeTests : EngineTest
{
    [Fact]
    public void DisableIf_takes_exactly_one_bool_or_enum_value()
    {
        Assert.True(
            new DisableIf("A", isEqualTo: true) is { testValue: true, disableResult: true, isAndOperation: true }
        );
        // The "not equal" form sets disableResult to false, and the Any variant joins its
        // properties with "or".
        Assert.True(
            new DisableIfAny("A", "B", "C", areNotEqualTo: DayOfWeek.Monday)
                is { propertyNames: ["A", "B", "C"], disableResult: false, isAndOperation: false }
        );
        // No value, two values and an int are refused in turn.
        Assert.Contains("exactly one", Assert.Throws<ArgumentException>(() => new DisableIf("A")).Message);
        Assert.Contains("exactly one", Assert.Throws<ArgumentException>(() => new DisableIf("A", true, false)).Message);
        Assert.Contains("bool or Enum", Assert.Throws<ArgumentException>(() => new DisableIf("A", 3)).Message);
    }

    [Fact]
    public void Reading_the_field_of_an_unbound_attribute_logs_an_error()
    {
        Assert.Null(new EnumLabel().fieldInfo);
        ExpectError("Did you call Init()?");
    }
}
