/*
 * Covers life, death and disabling of a main object. The first test runs a whole state machine
 * loaded from JSON, in which recording states log each entry. The other two write to a data set
 * directly and compare the events it raises with the expected ones, where the order of writes and
 * the time between them decide the result.
 */
namespace Tests;

public sealed class LivingTests : EngineTest
{
    public LivingTests()
    {
        // The list is static and would otherwise still hold the calls of an earlier test.
        RecordingState.Calls.Clear();
    }

    [Fact]
    public void Main_dies_and_revives_on_request()
    {
        Resources.AddText(
            "Test/Mortal",
            """
            { "assets": { "Living": { "type": "GenericKey", "_id": "Living" } },
              "templates": { "Main": {
                "components": {
                    "OrdynMain": { "_beginOnStart": true, "_running": "./Life" },
                    "OrdynLivingManifest": { "_livingData": { "DataSet": { "_livingTag": "Test/Mortal/Living" } } }
                },
                "children": {
                    "Life": { "components": { "OrdynLivingFSM": {
                        "_initialState": "/Waking", "_alive": "/Alive", "_dying": "/Dying", "_dead": "/Dead", "_revive": "/Reviving" } } },
                    "Waking": { "components": { "RecordingState": {} } },
                    "Alive": { "components": { "RecordingState": {} } },
                    "Dying": { "components": { "RecordingState": {} } },
                    "Dead": { "components": { "RecordingState": {} } },
                    "Reviving": { "components": { "RecordingState": {} } }
                }
            } } }
            """
        );
        var main = Instantiate(Resources.Load<SceneObject>("Test/Mortal/Main")!).GetComponent<OrdynMain>()!;
        Run(0.1f);
        var life = main.GetDataSet<ILivingDataSet>();
        Assert.True(life.IsAlive && main.ContainsTag("Living"));

        life.ShouldDieTrigger = true;
        // The trigger ends life at once, before a frame has run. The state machine follows in the
        // next frames and resets the trigger.
        Assert.False(life.IsAlive);
        Run(0.1f);
        Assert.False(life.ShouldDieTrigger);
        // Dying and Reviving are ended by hand here, while Waking gives way to Alive without that.
        Finish("Dying");
        life.ShouldReviveTrigger = true;
        Run(0.1f);
        Finish("Reviving");

        // Entries starting with "+" count as entered states. Those starting with "+main" are
        // dropped, and the sign is cut off the rest.
        Assert.Equal(
            ["Waking", "Alive", "Dying", "Dead", "Reviving", "Alive"],
            RecordingState.Calls.Where(call => call[0] == '+' && !call.StartsWith("+main")).Select(call => call[1..])
        );
        Assert.Empty(Resources.Errors);

        void Finish(string state)
        {
            main.Transform.Find(state)!.GetComponent<RecordingState>()!.FinishIfNot();
            Run(0.1f);
        }
        ExpectError("Instance not ready!");
    }

    [Fact]
    public void Died_event_is_raised_on_every_write_but_the_change_event_only_once()
    {
        List<string> recorded = [];
        var life = new OrdynLivingDataSet();
        life.onIsDeadChanged += (_, _, now) => recorded.Add($"changed {now}");
        life.onIsDied += () => recorded.Add("died");
        life.IsDead = true;
        life.IsDead = true;
        // The second write changes nothing, so it adds only "died".
        Assert.Equal(["changed True", "died", "died"], recorded);

        life.IsDead = false;
        recorded.Clear();
        // The handler takes the death back while the change is still being announced. "died" must
        // then stay out, so it depends on the value after the change event. The nested write ends
        // by itself, as writing false twice is no change.
        life.onIsDeadChanged += (_, _, _) => life.IsDead = false;
        life.IsDead = true;
        Assert.DoesNotContain("died", recorded);
    }

    [Fact]
    public void Only_a_stronger_disable_replaces_another()
    {
        var main = new SceneObject("Main").AddComponent<OrdynMain>();
        main.InitializeIfNot();
        var receiver = new OrdynDisableReceiverDataSet();
        var immune = new GenericKey { ID = "immune" };
        Authored.With(receiver, "_mustNotExistTags", new List<GenericKey> { immune });
        MBDataSetRegistry<OrdynDisableReceiverDataSet>.AddData(main, receiver);
        List<string> recorded = [];
        receiver.onDisableMustBegin += (_, template) => recorded.Add(template.Name);
        var stun = Disable("stun", 1, true);
        var stagger = Disable("stagger", 1, false);
        var freeze = Disable("freeze", 2, false);

        Run(0.22f);
        // A disable of equal priority never displaces the active one, as "stagger" shows. "stun"
        // may restart itself because it was made with restarts set, but only after the pause: the
        // immediate repeat does nothing, the one after 0.22 begins again.
        Assign(stun, "stun");
        Assign(stun, "");
        Assign(stagger, "");
        Run(0.22f);
        Assign(stun, "stun");
        Assign(stun, "");
        // Priority 2 beats 1 without any pause. "freeze" does not restart itself even after one,
        // as it was made without restarts.
        Assign(freeze, "freeze");
        Assign(stun, "");
        Run(0.22f);
        Assign(freeze, "");
        // While the main has an excluded tag, even clearing with null is refused and "freeze"
        // stays. Once the tag is gone the same write works, and the weaker "stagger" can begin.
        main.AddTag("immune");
        Assign(null, "");
        Assert.Same(freeze, receiver.ActiveDisablePrefab);
        main.RemoveTag("immune");
        Assign(null, "");
        Assert.False(receiver.IsDisabled || main.ContainsTag("IsDisabled"));
        Assign(stagger, "stagger");
        Assert.True(receiver.IsDisabled && main.ContainsTag("IsDisabled"));

        // Clearing first ties the expectation to this one write. An empty text means that nothing
        // may begin.
        void Assign(SceneObject? template, string begins)
        {
            recorded.Clear();
            receiver.ActiveDisablePrefab = template;
            Assert.Equal(begins, string.Join(",", recorded));
        }
    }

    private static SceneObject Disable(string name, int priority, bool restarts)
    {
        var disable = new SceneObject(name).AddComponent<OrdynCharacterDisableObject>();
        Authored.With(disable, "_priority", priority);
        Authored.With(disable, "_perAssignReenter", restarts);
        return disable.SceneObject;
    }
}
