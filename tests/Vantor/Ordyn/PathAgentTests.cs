/*
 * Tests the path agent on a navigation grid with a ground, in simulated time. The agent only
 * computes a velocity; its transform moves when Walk applies that velocity, so tests that merely
 * run the clock measure an agent standing still. Agent configures, starts and lists an agent, and
 * Walk moves the listed ones. Grid and ground are set up in the constructor, before an agent can
 * ask for a path.
 */
namespace Tests;

public sealed class PathAgentTests : PhysicsTest
{
    /// <summary>
    /// Holds the agents in order of creation, including those a test has removed or destroyed, so
    /// results can be compared by position in the list.
    /// </summary>
    private readonly List<PathfindingCalculatorLite> _agents = [];

    public PathAgentTests()
    {
        new SceneObject("grid").AddComponent<NavGrid>();
        Ground();
    }

    /// <summary>
    /// Top speed is 10 × 0.5 = 5. No request may appear in the first 19 frames; the loop then waits
    /// for the path, however many frames that takes.
    /// </summary>
    [Fact]
    public void Agent_requests_a_path_after_its_interval_then_accelerates_and_brakes_at_its_rate()
    {
        var agent = Agent(Vector3.Zero, new(0, 0, 40));
        (agent.MaxSpeed, agent.SpeedFactor) = (10, 0.5f);
        Clock.Frames(19);
        Assert.False(agent.pathPending || agent.hasPath);
        while (!agent.hasPath)
            Clock.Frames(1);

        // Nine frames plus the one in which the path arrived make ten, or 0.2 seconds, hence 12.5
        // × 0.2 = 2.5. Braking uses the same rate: ten frames after the stop, 5 has fallen to 2.5.
        Clock.Frames(9);
        Near(new(0, 0, 12.5f * 0.2f), agent.velocity);
        Clock.Run(1);
        Near(new(0, 0, 5), agent.velocity);
        agent.isStopped = true;
        Clock.Frames(10);
        Near(new(0, 0, 2.5f), agent.velocity);
    }

    /// <summary>
    /// The steering target lies 2 units ahead, so "remaining" is the path beyond it. The limit is
    /// that length times the clamp factor: 3 × 1.5 = 4.5, well below the maximum of 10. For 0.025
    /// the product is 0.0375 and the expected speed three quarters of it, so a further reduction
    /// acts close to the end.
    /// </summary>
    [Theory]
    [InlineData(3, 4.5f)]
    [InlineData(0.025f, 0.028125f)]
    public void Speed_is_limited_by_the_path_beyond_the_steering_target(float remaining, float speed)
    {
        var agent = Agent(Vector3.Zero, new(0, 0, 2 + remaining));
        (agent.MaxSpeed, agent.InterpolatorWaypointDistance, agent.NonSlowdownClampFactor) = (10, 2, 1.5f);
        Clock.Run(1.5f);
        Near(new(0, 0, speed), agent.velocity, 0.001f);
    }

    /// <summary>
    /// The wall spans x from -3 to 3 across the straight line, so the detour is about 10 units; 6
    /// seconds at speed 3 allow 18. Both paths end on the ground at z = 8. A destination 1.5 above
    /// that point counts as reached, one 1.5 below does not, though the end of the path is reached
    /// either way.
    /// </summary>
    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(-1.5f, false)]
    public void Agent_walks_around_a_wall_and_arrives_unless_the_destination_is_below_it(float height, bool arrives)
    {
        Solid<BoxCollider>("wall", new(0, 1, 4)).Size = new(6, 2, 0.4f);
        var agent = Agent(Vector3.Zero, new(0, height, 8));
        agent.onTargetReached += () => Near(new(0, 0, 8), agent.position, 1);

        Walk(6);

        Assert.True(agent.reachedEndOfPath);
        Assert.Equal(arrives, agent.reachedDestination);
        Near(Vector3.Zero, agent.velocity);
    }

    [Fact]
    public void Agents_removed_or_destroyed_during_the_batch_do_not_stop_the_others()
    {
        var (first, removed) = (Agent(Vector3.Zero, Vector3.UnitZ), Agent(Vector3.UnitX, Vector3.UnitZ));
        var (destroyed, last) = (Agent(Vector3.UnitX * 2, Vector3.UnitZ), Agent(Vector3.UnitX * 3, Vector3.UnitZ));
        // The removal happens inside the first agent's search callback, while the others are still
        // to be handled. Doing it before the clock runs would not exercise a batch that changes
        // during its own processing.
        first.onSearchPath = () =>
        {
            removed.CheckoutExit();
            EngineObject.DestroyNow(destroyed.MovementTransform!.SceneObject);
        };

        Clock.Run(0.5f);

        Assert.Equal([true, false, false, true], _agents.Select(agent => agent.hasPath));
        Assert.NotEqual(Vector3.Zero, last.velocity);
    }

    /// <summary>
    /// Follows one path through its life. While it is pending for agent, other may not take it; two
    /// frames later it is computed, and agent may not set the path it already has, but other may.
    /// Setting null drops the path, after which the remaining distance is infinite.
    /// </summary>
    [Fact]
    public void SetPath_accepts_prepared_and_external_paths_and_rejects_pending_and_own_ones()
    {
        var (agent, other) = (Agent(Vector3.Zero, Vector3.Zero), Agent(Vector3.Zero, Vector3.Zero));
        var path = NavPath.Create(Vector3.Zero, new(5, 0, 0));
        agent.SetPath(path);
        Assert.Throws<ArgumentException>(() => other.SetPath(path));
        Clock.Frames(2);
        Assert.Throws<ArgumentException>(() => agent.SetPath(path));

        other.SetPath(path);
        agent.SetPath(null);

        Assert.Equal(5, other.remainingDistance, 0.01f);
        Assert.Equal(float.PositiveInfinity, agent.remainingDistance);
    }

    [Fact]
    public void Chasers_from_one_side_surround_their_target()
    {
        var target = new Vector3(0, 0, 10);
        for (var i = 0; i < 8; i++)
            Agent(new(i % 2, 0, -i), target, avoids: true);

        // An agent farther than 2 units heads for the target; a nearer one is sent to its own
        // position, so it stops where it stands and later ones must find room around it.
        Walk(10, agent => agent.destination = Vector3.Distance(agent.position, target) > 2 ? target : agent.position);

        // The bound 2.2 leaves a little slack over the stopping distance of 2. Assert.Single
        // counts the agent itself, at distance 0, so exactly one match means that no other stands
        // within 0.7.
        Assert.All(_agents, agent => Assert.InRange(Vector3.Distance(agent.position, target), 0, 2.2f));
        Assert.All(
            _agents,
            agent => Assert.Single(_agents, other => Vector3.Distance(agent.position, other.position) < 0.7f)
        );
    }

    [Fact]
    public void Agent_waits_when_another_stands_on_its_destination_and_goes_on_when_it_is_free()
    {
        var (blocker, late) = (Agent(Vector3.Zero, Vector3.Zero, true), Agent(new(0, 0, -4), Vector3.Zero, true));
        // A velocity factor of 0 pins the blocker to the spot that the late agent wants.
        blocker.FinalVelocityFactor = 0;
        var hasWaited = false;
        // Waiting may come and go, so it is collected over the whole walk and not read once at the
        // end.
        Walk(8, _ => hasWaited |= late.rvoDensityBehavior.IsWaiting);
        Assert.True(hasWaited);

        (blocker.FinalVelocityFactor, blocker.destination) = (1, new(9, 0, 0));
        // The blocker now needs 3 of these 4 seconds for its 9 units at speed 3, and the late
        // agent has to resume without being given a new destination.
        Walk(4);

        Assert.True(late.reachedDestination);
    }

    /// <summary>
    /// Position and settings are in place before CheckoutStart. Tests may still change speeds and
    /// limits on the returned agent. Without avoidance the controller is null, and agents do not
    /// make way for one another.
    /// </summary>
    private PathfindingCalculatorLite Agent(Vector3 position, Vector3 destination, bool avoids = false)
    {
        var owner = new SceneObject("agent");
        owner.Transform.Position = position;
        var agent = new PathfindingCalculatorLite
        {
            MovementTransform = owner.Transform,
            Seeker = owner.AddComponent<Seeker>(),
            RVOController = avoids ? owner.AddComponent<AvoidanceController>() : null,
            MaxSpeed = 3,
            InterpolatorWaypointDistance = 0.4f,
            NonSlowdownClampFactor = 6,
            destination = destination,
        };
        agent.CheckoutStart();
        _agents.Add(agent);
        return agent;
    }

    /// <summary>
    /// Advances one frame at a time, then moves each agent by its fresh velocity and lets steer
    /// adjust it. The callback runs once per agent and frame, after the move, and must not create
    /// agents, since adding to the list during the loop would throw.
    /// </summary>
    private void Walk(float seconds, Action<PathfindingCalculatorLite>? steer = null)
    {
        for (var time = 0f; time < seconds; time += Clock.Step)
        {
            Clock.Frames(1);
            foreach (var agent in _agents)
            {
                agent.MovementTransform!.Position += agent.velocity * Clock.Step;
                steer?.Invoke(agent);
            }
        }
    }
}
