using Game;

namespace Tests;

/// <summary>Runs the stands of <c>Galleries/Paths</c>.</summary>
public sealed class JobTests : EngineTest
{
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

        agent.destination = new(-5, 0, 0);
        Clock.Run(2.5f);
        Assert.InRange(agent.Velocity2D.Length(), 1, 3.01f);
        agent.isStopped = true;
        Clock.Frames(1);
        Assert.InRange(agent.Velocity2D.Length(), 0, 0.121f);
    }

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
}
