/*
 * Tests path following and job choice in a loaded gallery scene. The constructor prepares the
 * engine and lets the scene run for a second before each test. Two tests drive agents that stand
 * in the scene, while the detection test builds its own mains with SpawnMain and connects them to
 * lists and yes-or-no questions through shared event keys.
 */
using Game;

namespace Tests;

/// <summary>Runs the stands of <c>Galleries/Paths</c>.</summary>
public sealed class JobTests : EngineTest
{
    /// <summary>
    /// The order matters: the engine is initialised before the scene loads, and the clock runs last
    /// so that the agents are already on their way.
    /// </summary>
    public JobTests()
    {
        TestFiles.Forget();
        RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/Paths");
        Clock.Run(1);
    }

    [Fact]
    public void Full_agent_gets_around_the_walls_and_comes_to_rest_on_its_destination()
    {
        var agent = Scenes.FindComponent<PathfindingCalculator>()!;
        Clock.Run(10);
        Assert.InRange(GroundPlane.Distance(agent.position, agent.destination), 0, 0.15f);
        Assert.InRange(agent.velocityMagnitude, 0, 0.5f);

        // A new destination alone must set the resting agent moving again. Its speed may reach
        // about 3, and after isStopped a single frame must bring it down to 0.121 or less.
        agent.destination = new(-5, 0, 0);
        Clock.Run(2.5f);
        Assert.InRange(agent.Velocity2D.Length(), 1, 3.01f);
        agent.isStopped = true;
        Clock.Frames(1);
        Assert.InRange(agent.Velocity2D.Length(), 0, 0.121f);
    }

    /// <summary>
    /// The tag Walker makes a main a quest, and other mains count as hostile. A question registered
    /// on the detector's main approves each candidate, so the refused one appears in neither list
    /// although it is inside.
    /// </summary>
    [Fact]
    public void Detection_lists_approved_mains_as_quests_or_hostiles_while_they_are_inside()
    {
        Resources.AddText(
            "Test/Jobs",
            """
            { "assets": {
                "Quest": { "type": "OrdynEventKey", "_id": "Quest", "_arg1Type": "IMainBehaviour", "_returnType": "bool" },
                "Hostile": { "type": "OrdynEventKey", "_id": "Hostile", "_arg1Type": "IMainBehaviour", "_returnType": "bool" }
            } }
            """
        );
        var main = SpawnMain(
            "",
            """
            , "TriggerDetector": {},
            "MaelricAIJobDetection": {
                "_detector": ".", "_questGOTag": "Walker",
                "_detectedQuests": { "_installType": "Key", "_dictionaryKey": "Test/Jobs/Quest" },
                "_detectedHostiles": { "_installType": "Key", "_dictionaryKey": "Test/Jobs/Hostile" },
                "_canDetectQuest": { "_eventKey": "Test/Jobs/Quest" }, "_canDetectHostile": { "_eventKey": "Test/Jobs/Hostile" }
            }
            """
        );
        var (quest, hostile, refused) = (SpawnMain("Walker"), SpawnMain("Enemy"), SpawnMain("Enemy"));
        // Creates the list that the detection will fill and registers the answer for the same key.
        // Both must be in place before the state is entered below.
        OrdynListDataSet<IMainBehaviour> List(string key)
        {
            var list = new OrdynListDataSet<IMainBehaviour>();
            MBDataSetDictionaryRegistry<OrdynListDataSet<IMainBehaviour>>.AddOrCreate(main, key, list);
            var question = Authored.With(
                new OrdynReturnEventField<IMainBehaviour, bool>(),
                "_eventKey",
                Resources.Load<OrdynEventKey>("Test/Jobs/" + key)
            );
            question.Register(main, other => other != refused);
            return list;
        }
        var (quests, hostiles) = (List("Quest"), List("Hostile"));
        main.GetComponent<MaelricAIJobDetection>()!.CheckoutEnter(main);

        Clock.Frames(3);
        Assert.Equal([quest], quests.List);
        Assert.Equal([hostile], hostiles.List);

        // The mains spawn at one point and overlap. A shift of 5 takes this one out of the
        // trigger, and its list must become empty.
        hostile.Transform.Position += Vector3.UnitX * 5;
        Clock.Frames(3);
        Assert.Empty(hostiles.List);
    }

    /// <summary>
    /// Sets the two flags by hand in place of a detection. A hostile alone leads to Intruder, a
    /// quest wins when both are set, and without either the worker goes Home. Nine seconds must be
    /// enough for each walk.
    /// </summary>
    [Fact]
    public void Worker_walks_to_the_target_of_his_job_and_prefers_a_quest_to_a_hostile()
    {
        var worker = Scenes.FindComponent<MaelricAIJobFSM>()!.Main;
        var stand = worker.Transform.Parent!;
        foreach (
            var (hostile, quest, target) in new[]
            {
                (true, false, "Intruder"),
                (true, true, "Prize"),
                (false, false, "Home"),
            }
        )
        {
            worker.ModifyFlagTag("HasHostile", hostile);
            worker.ModifyFlagTag("HasQuest", quest);
            Clock.Run(9);
            Assert.InRange(GroundPlane.Distance(worker.Transform.Position, stand.Find(target)!.Position), 0, 0.9f);
        }
    }

    /// <summary>
    /// Extra components are inserted after the RQMain entry, so a text that is not empty must begin
    /// with a comma. Without gravity the main stays at height 50, away from the stands.
    /// </summary>
    private static IMainBehaviour SpawnMain(string tag, string components = "")
    {
        var json = $$"""
            "tag": "{{tag}}",
            "components": {
                "Rigidbody": { "_useGravity": false }, "SphereCollider": { "_isTrigger": true },
                "ConfigurableBlackboard": {}, "RQMain": { "_blackboard": "." } {{components}}
            }
            """;
        var main = InlineTemplate.Spawn(json, new(0, 50, 0)).GetComponent<IMainBehaviour>()!;
        main.InitializeIfNot();
        return main;
    }
}
