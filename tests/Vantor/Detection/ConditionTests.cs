/*
 * Checks how conditions combine the results of their parts and when they pick up the values they
 * read. The first test loads authored text and lets a ConditionField evaluate it against variables
 * held by Owner, while the other two build conditions in code. A MultiMonoCondition without
 * members evaluates to true here, so with or without _not it serves as a fixed false or true.
 */
namespace Tests;

public sealed class ConditionTests : DetectionTest
{
    private const string Flags =
        """ "type": "BoolSOCondition", "_booleanFields": [{ "default": false }, "Test/Keys/Yes"] """;
    /// <summary>
    /// Left open inside the entry, so that a row can add its comparison and then close the object
    /// and the array.
    /// </summary>
    private const string Three = """ "type": "NumericSOCondition", "_entries": [{ "_tested": "Test/Keys/Three", """;

    /// <summary>
    /// Yes is held as true beside a default of false, so AND gives false, OR gives true and the
    /// negated OR gives false. With no entries, AND gives true and OR gives false.
    /// </summary>
    [Theory]
    [InlineData(Flags, false)]
    [InlineData(Flags + """, "_evaluateAsOR": true""", true)]
    [InlineData(Flags + """, "_evaluateAsOR": true, "_not": true""", false)]
    [InlineData(""" "type": "BoolSOCondition" """, true)]
    [InlineData(""" "type": "NumericSOCondition", "_evaluateAsOR": true """, false)]
    [InlineData(Three + """ "_against": { "default": 3 }, "_comparison": "Greater" }] """, false)]
    [InlineData(Three + """ "_against": { "default": 3 }, "_comparison": "GreaterOrEqual" }] """, true)]
    [InlineData(Three + """ "_against": { "default": 4 }, "_comparison": "Smaller" }] """, true)]
    [InlineData(Three + """ "_against": { "default": 3.001 }, "_comparison": "Equal", "_not": true }] """, true)]
    public void Authored_condition_reads_the_variables_of_its_main(string condition, bool result)
    {
        Resources.AddText("Test/Keys", """{ "assets": { "Yes": "boolCVK", "Three": "intCVK" } }""");
        Resources.AddText("Test/Condition", $$"""{ "asset": { {{condition}} } }""");
        Owner.Hold(Resources.Load<boolCVK>("Test/Keys/Yes")!, true);
        Owner.Hold(Resources.Load<intCVK>("Test/Keys/Three")!, 3);
        var field = new ConditionField { ConditionReference = Resources.Load<SOCondition>("Test/Condition") };

        field.Begin(Owner);

        Assert.Empty(Resources.Errors);
        Assert.Equal(result, field.Evaluate());
    }

    [Theory]
    [InlineData(MultiMonoCondition.Mode.OR, true, null)]
    [InlineData(MultiMonoCondition.Mode.AND, false, true)]
    public void Only_OR_skips_the_members_after_the_result_is_known(
        MultiMonoCondition.Mode mode,
        bool result,
        bool? last
    )
    {
        // The members evaluate to false, true, true. OR is settled by the second, so the third
        // keeps a null LatestEvaluation; AND is settled by the first, yet the third is still
        // evaluated.
        List<MonoCondition> members =
        [
            Authored.Make<MultiMonoCondition>(("_not", true)),
            Authored.Make<MultiMonoCondition>(),
            Authored.Make<MultiMonoCondition>(),
        ];
        var all = Authored.Make<MultiMonoCondition>(("_mode", mode), ("_monoConditions", members));

        all.Begin(Owner);

        Assert.Equal((result, last), (all.Evaluate(), members[^1].LatestEvaluation));
        Assert.Same(Owner, members[^1].Actor);
    }

    [Fact]
    public void Field_passes_until_it_is_begun_with_a_condition_in_its_variable()
    {
        var variable = Field<IConditionCVK, IContinuousCondition>(null!);
        var field = Authored.With(
            new ConditionField { Mode = ConditionField.ConditionRetrieval.Variable },
            "_variable",
            variable
        );
        // The variable is still null at this Begin, and the value set afterwards has no effect
        // until Begin runs again.
        field.Begin(Owner);
        variable.Value = Authored.Make<MultiMonoCondition>(("_not", true));
        Assert.True(field.Evaluate());

        field.Begin(Owner);
        Assert.False(field.Evaluate());
    }
}
