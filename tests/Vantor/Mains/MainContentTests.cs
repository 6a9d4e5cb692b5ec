/*
 * Checks content that is loaded or copied from templates and then used by several mains. One test
 * loads an actor with its states and machine from JSON text and runs two instances of it; the
 * other has two mains refer to one handler template. The loaded states report to the static
 * RecordingState.Calls, so the constructor clears it.
 */
namespace Tests;

public sealed class MainContentTests : EngineTest
{
    public MainContentTests()
    {
        RecordingState.Calls.Clear();
    }

    [Fact]
    public void Authored_actors_states_and_machines_run_independently_in_each_instance()
    {
        Resources.AddText(
            "Test/Moves",
            """{ "assets": { "Always": "EmptyActorStateTransition", "Pool": "IScriptableObjectPoolCVK" } }"""
        );
        // References in the text start at the template. Walk finishes as it is entered, which
        // leads to Rest, and the Always transition then leads on to Run.
        Resources.AddText(
            "Test/Walker",
            """
            { "template": {
                "components": {
                    "DirezizActor": {
                        "_beginningState": { "_isImmediate": true }, "_runningState": "./Machine",
                        "_vantorVariableBlackboard": ".", "_overridePools": true, "_soPool": "Test/Moves/Pool"
                    },
                    "RelationObject": { "_mainObject": "." }, "ConfigurableBlackboard": {}
                },
                "children": {
                    "Walk": { "components": { "EmptyState": { "_finishOnEnter": true } } },
                    "Rest": { "components": { "RecordingState": {} } },
                    "Run": { "components": { "RecordingState": {} } },
                    "Machine": { "components": { "StateMachineComponent": { "_actorStateMachine": { "_stateMachineData": {
                        "InitialState": "/Walk",
                        "Bindings": [
                            { "FromState": "/Walk", "ToState": "/Rest", "Transition": { "TransitionOnFinish": true, "NextStateOnFinish": "/Rest" } },
                            { "FromState": "/Rest", "ToState": "/Run", "Transition": "Test/Moves/Always" }
                        ]
                    } } } } }
                }
            } }
            """
        );
        var template = Resources.Load<SceneObject>("Test/Walker")!;
        // Reports mistakes in the text here, before they show up as a wrong sequence of states.
        Assert.Empty(Resources.Errors);
        var pool = new SceneObject("Pool").AddComponent<GeneralScriptableObjectPool>();
        var poolKey = Resources.Load<IScriptableObjectPoolCVK>("Test/Moves/Pool")!;

        for (var i = 0; i < 2; i++)
        {
            var actor = Instantiate(template).GetComponent<DirezizActor>()!;
            // Stored before InitializeIfNot, so that the key named by _soPool has a value when the
            // actor initializes.
            actor.VariableBlackboard.SetValueOrCreateNewAndSet(poolKey, (object)pool);
            actor.InitializeIfNot();
            actor.BeginIfNot();
        }

        // Walk is not a recording state and leaves no entry. The second instance repeats the full
        // sequence, so it does not continue from the state the first one reached.
        Assert.Equal(
            ["+Rest", "-Rest", "+Run", "+Rest", "-Rest", "+Run"],
            RecordingState.Calls.FindAll(call => !call.Contains("main"))
        );
    }

    [Fact]
    public void Mains_that_reference_the_same_template_share_one_update_handler()
    {
        var template = Copier.CopyTrees(
            [new SceneObject("Handler").AddComponent<ConfiguredUpdateHandler>().SceneObject],
            asTemplates: true
        )[0];
        // Select is lazy: the mains are created when ToList runs below, and enumerating this query
        // again would create more of them.
        var mains = "AB".Select(name =>
            Authored.With(
                new SceneObject(name.ToString()).AddComponent<CustomMainBehaviour>(),
                "_configuredUpdateHandler",
                template.GetComponent<ConfiguredUpdateHandler>()
            )
        );
        var handlers = mains.Select(main => (ConfiguredUpdateHandler)main.ConfiguredUpdateHandler!).ToList();
        Assert.Same(handlers[0], handlers[1]);
        // The shared handler has to be a live copy that is kept, not the template itself.
        Assert.True(Scenes.IsKept(handlers[0].SceneObject) && !handlers[0].SceneObject.IsTemplate);
    }
}
