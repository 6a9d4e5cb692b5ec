/*
 * Checks how JSON content turns into fields on a component. Each test registers JSON text under a
 * resource path, loads a scene object or a key list from it and compares the outcome, or the
 * logged errors, with what the text says. FieldHolder is the component whose members the JSON
 * addresses by name. The text has to be added before the load that reads it, and the key paths
 * inside it repeat the path it was added under.
 */
namespace Tests;

public sealed class FieldContentTests : EngineTest
{
    [Fact]
    public void All_field_types_share_one_content_syntax_and_clones_resolve_independently()
    {
        Resources.AddText(
            "Test/Keys",
            """
            { "assets": {
                "Speed": "floatCVK", "Board": "BlackboardKey", "Go": "EventSignalContainer", "Ready": "EventDelegationContainer",
                "Hit": { "type": "OrdynEventKey", "_arg1Type": "float" }
            } }
            """
        );
        // A string names a key, and a second path after @ names the blackboard key that makes the
        // field global. The object form spells out key, blackboard, options and default instead.
        Resources.AddText(
            "Test/Holder",
            """
            { "template": { "components": { "FieldHolder": {
                "Plain": "Test/Keys/Speed",
                "Shared": "Test/Keys/Speed@Test/Keys/Board",
                "Untyped": "Test/Keys/Speed",
                "Tuned": { "key": "Test/Keys/Speed" },
                "Old": { "key": "Test/Keys/Speed", "options": "Direct", "default": 4 },
                "Related": { "key": "Test/Keys/Speed", "blackboard": "Test/Keys/Board", "default": 5 },
                "Number": { "key": "Test/Keys/Speed", "options": "Global, ByActor", "default": 6 },
                "Made": { "key": "Test/Keys/Speed", "default": 7 },
                "Go": "Test/Keys/Go", "Ready": "Test/Keys/Ready", "Hit": "Test/Keys/Hit"
            } } } }
            """
        );
        var template = Resources.Load<SceneObject>("Test/Holder")!.GetComponent<FieldHolder>()!;
        Assert.Empty(Resources.Errors);

        var blackboard = new ScriptableVariableBlackboard();
        template.Made.InstallVariableTo(blackboard);
        template.Plain.Get(blackboard);
        // The clone is made after Plain has resolved on the template, so a null Variable on the
        // copy shows that the resolved variable is not carried over.
        var copy = Instantiate(template);
        Assert.Equal(7, template.Plain.Value);
        Assert.Null(copy.Plain.Variable);

        // Shared has a blackboard key, so once that key is registered it resolves without a local
        // blackboard.
        GlobalBlackboardKeeper.Add(copy.Shared.BlackboardKey!, blackboard);
        Assert.Same(template.Plain.Variable, copy.Shared.Get(null));
        // These three have not been resolved, so their values are the authored defaults 4, 5 and
        // 6.
        Assert.Equal((4f, 5f, 6f), (copy.Old.Value, copy.Related.Value, copy.Number.Value));
        // Related is global although its content lists no options: naming a blackboard is enough.
        Assert.True(copy.Related.IsGlobal && copy.Number.ByActorCVK && !copy.Plain.IsGlobal);

        Assert.Same(template.Plain.Variable, copy.Untyped.Get(blackboard));
        Assert.Same(template.Plain.Variable, copy.Tuned.Get(blackboard));

        var channel = Resources.Load<EventSignalContainer>("Test/Keys/Go")!;
        // Only the copy registers, so raising the shared channel must leave the template
        // untriggered.
        copy.Go.Register();
        channel.Raise();
        Assert.True(copy.Go.Triggered && !template.Go.Triggered);
        copy.Ready.Register();
        Assert.True(Resources.Load<EventDelegationContainer>("Test/Keys/Ready")!.Start());
        Assert.Equal("Test/Keys/Hit", copy.Hit.EventKey!.ID);
    }

    /// <summary>
    /// Content for Own is laid over Base member by member. Shared is replaced as a whole, so its
    /// blackboard goes too, while Related, which Own leaves out, stays global.
    /// </summary>
    [Fact]
    public void Plain_key_in_a_derived_template_replaces_the_blackboard_of_its_base()
    {
        Resources.AddText(
            "Test/Derived",
            """
            {
                "assets": { "Speed": "floatCVK", "Board": "BlackboardKey" },
                "templates": {
                    "Base": { "components": { "FieldHolder": {
                        "Shared": "Test/Derived/Speed@Test/Derived/Board", "Related": "Test/Derived/Speed@Test/Derived/Board"
                    } } },
                    "Own": { "from": "Test/Derived/Base", "components": { "FieldHolder": {
                        "Shared": "Test/Derived/Speed", "Title": { "options": "IntentionalNull" }
                    } } }
                }
            }
            """
        );
        var own = Resources.Load<SceneObject>("Test/Derived/Own")!.GetComponent<FieldHolder>()!;
        Assert.Empty(Resources.Errors);
        Assert.Equal((false, true), (own.Shared.IsGlobal, own.Related.IsGlobal));
        Assert.Null(own.Shared.BlackboardKey);
    }

    [Fact]
    public void Key_that_does_not_match_its_field_is_a_content_error()
    {
        Resources.AddText(
            "Test/Wrong",
            """
            {
                "assets": { "Hit": "OrdynEventKey", "Name": "stringCVK", "Target": "TransformCVK", "Actor": "ActorCVK" },
                "templates": { "Holder": { "components": {
                    "FieldHolder": { "Hit": "Test/Wrong/Hit", "Number": "Test/Wrong/Name", "Plain": { "default": 5 } },
                    "ObjectPusher": { "_variableCVK": "Test/Wrong/Target", "_object": "." },
                    "ObjectPusher@wrong": { "_variableCVK": "Test/Wrong/Actor", "_object": "." },
                    "ListElementPusher": { "_variableCVK": "Test/Wrong/Target" }
                } } }
            }
            """
        );
        // The holder loads in spite of its bad entries, and the errors add up to five, so one bad
        // entry does not stop the checks on the others.
        Assert.NotNull(Resources.Load<SceneObject>("Test/Wrong/Holder"));
        Assert.Equal(5, Resources.Errors.Count);
        ExpectError("Test/Wrong.json");
    }

    [Fact]
    public void Event_keys_are_listed_by_folder_and_cached_until_another_key_is_loaded()
    {
        GenericKeyPath.InitIfNot();
        // With an empty path list there are no keys, and the result is null rather than an empty
        // list.
        GenericKeyPath.Update([], new StringListConfig());
        Assert.Null(EventKeyPath.GetAllResourceKeys());
        Resources.AddText("Test/Custom", """{ "assets": { "Won": "OrdynEventKey", "Lost": "OrdynEventKey" } }""");
        // Test/None has no content behind it and adds nothing to the list.
        Resources.AddText(
            "PathLists/EventKeyPaths",
            """{ "asset": { "type": "StringListConfig", "_list": ["Test/Custom", "Test/None"] } }"""
        );
        var listed = EventKeyPath.GetAllResourceKeys()!;
        Assert.Equal(["Won", "Lost"], listed.Select(info => info.Key.Name));
        Assert.Same(listed, EventKeyPath.GetAllResourceKeys());

        // Creating one more key object, even a clone, drops the cached list, so the next call
        // returns a new instance.
        Instantiate(listed[0].Key);
        Assert.NotSame(listed, EventKeyPath.GetAllResourceKeys());
    }
}

/// <summary>
/// Member names here are the names used in the JSON, so renaming one means changing the content
/// texts as well.
/// </summary>
internal sealed class FieldHolder : Component
{
    [Serialized]
    public VarField<floatCVK, float> Plain;

    [Serialized]
    public VarField<floatCVK, float> Shared;

    [Serialized]
    public VarField<stringCVK, string> Title = new(VariableFieldOptions.CanBeNull);

    [Serialized]
    public VarFieldRef Untyped;

    /// <summary>Uses its default value unless content sets a key.</summary>
    [Serialized]
    public VarField<floatCVK, float> Tuned = new(3);

    [Serialized]
    public VariableField<floatCVK, float> Old;

    [Serialized]
    public RelationVariableField<floatCVK, float> Related;

    [Serialized]
    public NumericVariableField Number;

    [Serialized]
    public VariableCreateField<floatCVK, float> Made;

    [Serialized]
    public EventSignalTrigger Go;

    [Serialized]
    public GeneralEventDelegator Ready;

    [Serialized]
    public OrdynEventField<float> Hit;
}
