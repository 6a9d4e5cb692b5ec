namespace Tests;

public sealed class LivingTests
{
    public LivingTests()
    {
        Runtime.Reset();
        ToldState.Calls.Clear();
    }

    [Fact]
    public void A_main_lives_dies_and_comes_back_as_it_is_asked()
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
                    "Waking": { "components": { "ToldState": {} } },
                    "Alive": { "components": { "ToldState": {} } },
                    "Dying": { "components": { "ToldState": {} } },
                    "Dead": { "components": { "ToldState": {} } },
                    "Reviving": { "components": { "ToldState": {} } }
                }
            } } }
            """
        );
        var main = Instantiate(Resources.Load<SceneObject>("Test/Mortal/Main")!).GetComponent<OrdynMain>()!;
        Run(0.1f);
        var life = main.GetDataSet<ILivingDataSet>();
        Assert.True(life.IsAlive && main.ContainsTag("Living"));

        life.ShouldDieTrigger = true;
        Assert.False(life.IsAlive);
        Run(0.1f);
        Assert.False(life.ShouldDieTrigger);
        Finish("Dying");
        life.ShouldReviveTrigger = true;
        Run(0.1f);
        Finish("Reviving");

        Assert.Equal(
            ["Waking", "Alive", "Dying", "Dead", "Reviving", "Alive"],
            ToldState.Calls.Where(call => call[0] == '+' && !call.StartsWith("+main")).Select(call => call[1..])
        );
        Assert.Empty(Resources.Mistakes);

        void Finish(string state)
        {
            main.Transform.Find(state)!.GetComponent<ToldState>()!.FinishIfNot();
            Run(0.1f);
        }
    }

    [Fact]
    public void Every_word_of_death_is_told_but_the_change_only_once()
    {
        List<string> told = [];
        var life = new OrdynLivingDataSet();
        life.onIsDeadChanged += (_, _, now) => told.Add($"changed {now}");
        life.onIsDied += () => told.Add("died");
        life.IsDead = true;
        life.IsDead = true;
        Assert.Equal(["changed True", "died", "died"], told);

        life.IsDead = false;
        told.Clear();
        life.onIsDeadChanged += (_, _, _) => life.IsDead = false;
        life.IsDead = true;
        Assert.DoesNotContain("died", told);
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
        List<string> told = [];
        receiver.onDisableMustBegin += (_, template) => told.Add(template.Name);
        var stun = Disable("stun", 1, true);
        var stagger = Disable("stagger", 1, false);
        var freeze = Disable("freeze", 2, false);

        Run(0.22f);
        Assign(stun, "stun");
        Assign(stun, "");
        Assign(stagger, "");
        Run(0.22f);
        Assign(stun, "stun");
        Assign(stun, "");
        Assign(freeze, "freeze");
        Assign(stun, "");
        Run(0.22f);
        Assign(freeze, "");
        main.AddTag("immune");
        Assign(null, "");
        Assert.Same(freeze, receiver.ActiveDisablePrefab);
        main.RemoveTag("immune");
        Assign(null, "");
        Assert.False(receiver.IsDisabled || main.ContainsTag("IsDisabled"));
        Assign(stagger, "stagger");
        Assert.True(receiver.IsDisabled && main.ContainsTag("IsDisabled"));

        void Assign(SceneObject? template, string begins)
        {
            told.Clear();
            receiver.ActiveDisablePrefab = template;
            Assert.Equal(begins, string.Join(",", told));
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
