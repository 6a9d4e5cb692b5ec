/*
 * Checks how create fields put variables on a blackboard: which initial value they get, when an
 * existing variable may be overwritten, and how list and set fields carry over their initial
 * contents. Each test builds a field in code, installs it on the shared `_blackboard` and reads
 * the result back through the same key. The installed variable belongs to the blackboard, so
 * several installs within one test act on the same state.
 */
namespace Tests;

public sealed class VariableCreateFieldTests : EngineTest
{
    private readonly ScriptableVariableBlackboard _blackboard = new();
    private readonly floatCVK _speed = Keys.Make<floatCVK>("Speed");

    public VariableCreateFieldTests() { }

    [Theory]
    [InlineData(0, 5f)]
    [InlineData((int)VariableCreateOptions.Runtime, 0f)]
    [InlineData((int)VariableCreateOptions.Global, 0f)]
    [InlineData((int)VariableCreateOptions.AllMustBeDelegated, 5f)]
    public void Options_determine_the_initial_value_of_a_new_variable(int options, float expected)
    {
        // The field always asks for 5. `Runtime` and `Global` leave the new variable at 0, while
        // no option and `AllMustBeDelegated` both apply the 5.
        var installed = Field((VariableCreateOptions)options).InstallVariableTo(_blackboard);
        Assert.Equal(expected, installed!.Value);
        Assert.Equal(expected, _speed.Get(_blackboard)!.Value);
    }

    [Fact]
    public void Existing_variable_is_overwritten_only_when_allowed()
    {
        var existing = _speed.CreateVariable(1);
        _blackboard.InsertVariable(_speed, existing);
        // A refused install is reported as null, and the old value of 1 stays.
        Assert.Null(Field(0).InstallVariableTo(_blackboard));
        Assert.Equal(1, existing.Value);

        // Overwriting writes into the existing variable instead of replacing it, so references
        // taken earlier stay valid and see the 5.
        Assert.Same(existing, Field(VariableCreateOptions.CanOverrideWhenExists).InstallVariableTo(_blackboard));
        Assert.Equal(5, existing.Value);
        // The value passed here wins over the field's own `InitialValue` of 5.
        Field(VariableCreateOptions.CanOverrideWhenExists).InstallVariableTo(_blackboard, true, 6);
        Assert.Equal(6, existing.Value);
    }

    [Fact]
    public void Missing_key_logs_an_error_unless_the_field_is_ignorable()
    {
        var field = new VariableCreateField<floatCVK, float> { Ignorable = true };
        Assert.Null(field.InstallVariableTo(_blackboard));
        Assert.Empty(Log.Errors);
        field.Ignorable = false;
        field.SetInitialValueAndInstallTo(1, _blackboard);
        new VariableCreateFieldIList<IListSceneObjectCVK, SceneObject>().InstallVariableTo(_blackboard);
        // One error comes from the float field once it is no longer ignorable, the other from the
        // list field, whose `Ignorable` was left untouched.
        Assert.Equal(2, ExpectedErrors().Count(line => line.StartsWith("Key is null!")));
    }

    [Fact]
    public void List_field_shares_its_list_and_fills_it_by_tag()
    {
        var root = new SceneObject("Root");
        var marked = new SceneObject("Marked", root.Transform);
        marked.AddComponent<Mark>();
        marked.AddComponent<ActionInvokable>();
        new SceneObject("Plain", root.Transform).AddComponent<ActionInvokable>();
        new SceneObject("Hidden", root.Transform).SetActive(false);

        var key = new InvokablesKey();
        var field = new VariableCreateFieldList<InvokablesKey, ActionInvokable> { Key = key, Parent = root.Transform };
        field.FillListByChildren();
        // "Marked" and "Plain" count; "Hidden" carries no `ActionInvokable`.
        Assert.Equal(2, field.InitialValues.Count);

        // Without clearing, the two entries of the first fill would remain and `Assert.Single`
        // would fail.
        field.ClearFirst = true;
        Authored.With(field, "_tag", "Mark");
        field.FillListByChildren();
        Assert.Equal("Marked", Assert.Single(field.InitialValues).Name);

        field.InstallVariableTo(_blackboard);
        // The variable holds the very same list, so a later change to `InitialValues` also changes
        // the variable.
        Assert.Same(field.InitialValues, key.Get(_blackboard)!.Value);
    }

    [Fact]
    public void Set_field_converts_its_initial_values_and_skips_duplicate_and_null_ones()
    {
        var key = Keys.Make<ListHashSetstringCVK>();
        new VariableCreateFieldListHashSet<ListHashSetstringCVK, string, GenericKey, GenericKeyToStringConverter>
        {
            Key = key,
            InitialValues = [new() { ID = "fire" }, null!, new() { ID = "ice" }, new() { ID = "fire" }],
        }.InstallVariableTo(_blackboard);

        // Four entries shrink to two: the null and the second "fire" are dropped, and the order of
        // first appearance is kept.
        Assert.Equal(["fire", "ice"], key.Get(_blackboard)!.Value.List);
    }

    [Fact]
    public void Signaling_list_field_keeps_duplicates_and_does_not_share_its_initial_values()
    {
        var (key, tag) = (Keys.Make<SignalingListGenericKeyCVK>(), new GenericKey());
        var field = new VariableCreateFieldSignalingList<SignalingListGenericKeyCVK, GenericKey, GenericKey>
        {
            Key = key,
            InitialValues = [tag, tag],
        };

        field.InstallVariableTo(_blackboard);
        var list = key.Get(_blackboard)!.Value;
        list.Add(tag);

        // The two equal tags both arrive and the added one makes three, while the field still has
        // two, so the variable owns a separate list.
        Assert.Equal((3, 2), (list.Count, field.InitialValues.Count));
    }

    private VariableCreateField<floatCVK, float> Field(VariableCreateOptions options) =>
        new()
        {
            Key = _speed,
            InitialValue = 5,
            CreateOptions = options,
        };

    private sealed class InvokablesKey : ListCustomVariableKey<ActionInvokable>;

    private sealed class Mark : Component, ITagDefiner
    {
        public string Tag => "Mark";
    }
}
