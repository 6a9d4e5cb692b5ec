/*
 * Checks how a field finds, keeps and writes its variable, and what it does when there is none.
 * Get looks up the variable and stores it in the field; Value then reads and writes through it, or
 * falls back in a way that depends on the options and the field type. Add puts a speed variable
 * into the blackboard, and Field makes a field with the same key. Tests that need a global lookup
 * to succeed register the blackboard under the global key themselves.
 */
namespace Tests;

public sealed class VarFieldTests : EngineTest
{
    private readonly ScriptableVariableBlackboard _blackboard = new();
    private readonly BlackboardKey _global = new();
    private readonly floatCVK _speed = Keys.Make<floatCVK>("Speed");

    public VarFieldTests() { }

    [Fact]
    public void Resolved_field_reads_writes_and_subscribes_to_its_variable()
    {
        var variable = Add(3);
        var field = Field(0);
        var received = new List<float>();
        Assert.Same(variable, field.Get(_blackboard));
        field.onVariableValueChanged += received.Add;
        field.onValueChanged += (old, now) => received.Add(now - old);
        Assert.Equal(3, field.Value);

        field.Value = 5;
        Assert.Equal(5, variable.Value);
        // The write from 3 to 5 raises both events in this order: the first passes the new value
        // 5, the second passes old and new, recorded as 5 - 3 = 2.
        Assert.Equal([5, 2], received);
        Assert.Null(field.Copy().Variable);

        // Outside play mode the field ignores its resolved variable: the write of 9 is dropped and
        // the read gives the default 0.
        Application.IsPlaying = false;
        field.Value = 9;
        Assert.Equal(0, field.Value);
        Assert.Equal(5, variable.Value);
    }

    /// <summary>
    /// Direct and CanBeNull read the default 7 and store the written 8. The other two read 0 and
    /// drop the write, and differ in how many errors they log.
    /// </summary>
    [Theory]
    [InlineData(VariableFieldOptions.Direct, 7, 8, 0)]
    [InlineData(VariableFieldOptions.CanBeNull, 7, 8, 0)]
    [InlineData(VariableFieldOptions.IntentionalNull, 0, 0, 1)]
    [InlineData((VariableFieldOptions)0, 0, 0, 3)]
    public void Options_determine_the_fallback_without_a_variable(
        VariableFieldOptions options,
        float before,
        float after,
        int errors
    )
    {
        var field = Field(options, 7);
        Assert.Null(field.Get(null));
        Assert.Equal(before, field.Value);
        field.Value = 8;
        Assert.Equal(after, field.Value);
        Assert.Equal(errors, ExpectedErrors().Length);
    }

    [Fact]
    public void Missing_variable_logs_an_error_on_lookup_unless_it_can_be_added()
    {
        // IntentionalNull does not excuse a lookup in a real blackboard that lacks the key.
        Assert.Null(Field(VariableFieldOptions.IntentionalNull).Get(_blackboard));
        Assert.Contains(ExpectedErrors(), line => line.StartsWith("Speed Variable is null"));

        Log.Clear();
        var added = Field(VariableFieldOptions.CanBeAddedAtRuntime).Get(_blackboard);
        Assert.Same(added, Field(0).Get(_blackboard));
    }

    [Fact]
    public void Global_field_keeps_its_variable_while_the_blackboard_is_missing()
    {
        var field = Field(VariableFieldOptions.Global);
        Assert.Null(field.Get(_blackboard));
        Assert.Single(ExpectedErrors());

        var variable = Add(4);
        GlobalBlackboardKeeper.Add(_global, _blackboard);
        Assert.Same(variable, field.Get(null));
        Assert.Same(variable, field.GetGlobal());
        GlobalBlackboardKeeper.Remove(_global);
        // With the global blackboard unregistered there is nothing to search, so the variable
        // found earlier is kept.
        Assert.Same(variable, field.Get(null));
        Assert.Null(Field(0).GetGlobal(_blackboard));
        Assert.StartsWith("This variable field wasn't setup as Global!", ExpectedErrors().Last());
    }

    [Fact]
    public void Ignorable_lookup_keeps_the_previously_resolved_variable()
    {
        var variable = Add(4);
        GlobalBlackboardKeeper.Add(_global, _blackboard);
        var field = Field(VariableFieldOptions.Global);
        field.Get(null);
        _blackboard.Remove(_speed);
        // Here the blackboard is still registered but lacks the key. An ignorable lookup keeps the
        // old variable silently, while a plain one drops it and logs.
        Assert.Same(variable, field.Get(null, ignorable: true));
        Assert.Empty(Log.Errors);
        Assert.Null(field.Get(null));
        ExpectError("Key = Speed not contained");
    }

    [Fact]
    public void Untyped_field_rejects_a_value_of_another_type()
    {
        var variable = Add(4);
        var field = new VarFieldRef(0) { Key = _speed };
        field.Get(_blackboard);
        field.Value = 6f;
        field.Value = "fast";
        Assert.Equal(6f, field.Value);
        Assert.Equal(6, variable.Value);
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Write_without_a_variable_is_stored_or_discarded_depending_on_the_field_type()
    {
        var relation = Authored.With(new RelationVariableField<floatCVK, float> { Key = _speed }, "_defaultValue", 7f);
        // Without a variable this field type discards the write and stays at 7, whereas the one
        // below stores it.
        relation.Value = 8;
        Assert.Equal(7, relation.Value);

        var flagged = new VariableField<floatCVK, float>(forceGlobal: true)
        {
            Key = _speed,
            BlackboardKey = _global,
            DefaultValue = 7,
        };
        Assert.Null(flagged.Get(_blackboard));
        flagged.Value = 8;
        Assert.Equal(8, flagged.Value);

        var variable = Add(4);
        GlobalBlackboardKeeper.Add(_global, _blackboard);
        flagged.Get(null);
        _blackboard.Remove(_speed);
        // Unlike VarField, this type keeps a variable that was removed from its blackboard.
        Assert.Same(variable, flagged.Get(null));
    }

    [Fact]
    public void Numeric_field_rounds_writes_to_an_int_variable()
    {
        var count = Keys.Make<intCVK>("Count");
        _blackboard.InsertVariable(count, count.CreateVariable(1));
        var field = new NumericVariableField { Key = count };
        field.Value = 2;
        Assert.Equal(2, field.Value);
        Assert.NotNull(field.Get(_blackboard));
        // The int variable takes 2 for the tie 2.5, 0 for NaN and the largest int for infinity.
        field.Value = 2.5f;
        Assert.Equal(2, field.Value);
        field.Value = float.NaN;
        Assert.Equal(0, field.Value);
        field.Value = float.PositiveInfinity;
        Assert.Equal((float)int.MaxValue, field.Value);
    }

    /// <summary>
    /// The blackboard key is set whatever the options are, so the options alone decide whether it
    /// is used.
    /// </summary>
    private VarField<floatCVK, float> Field(VariableFieldOptions options, float defaultValue = 0) =>
        new(options, defaultValue) { Key = _speed, BlackboardKey = _global };

    private IVariable<float> Add(float value)
    {
        var variable = _speed.CreateVariable(value);
        _blackboard.InsertVariable(_speed, variable);
        return variable;
    }
}
