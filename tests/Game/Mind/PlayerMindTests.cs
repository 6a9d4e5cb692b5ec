/*
 * Walks the player through a yard of boxes by setting keys and running frames, then compares
 * positions, health and signals with numbers that follow from the layout. The base constructor
 * builds the yard before the player is looked up, and each test places the player through Position
 * and walks with Press or held keys. The expected ranges depend on the sizes in Yard and on Pace,
 * so a change to either means working them out again.
 */
using Game;

namespace Tests;

/// <summary>Plays the mind in a small yard of the shipped game, by the keys that a player would press.</summary>
public sealed class PlayerMindTests : LevelTest
{
    /// <summary>
    /// The tops of the floor boxes join up: Ground ends at height 0 and z 10, Raised continues at
    /// 0.1, and the tilted Ramp climbs from about 0.1 to 2.84, where Hill lies at 2.8. Wall has its
    /// near face at x 4.5, Post fills x -5.2 to -3.2 and z -1 to 1, and Brink stands flush with the
    /// ground's edge at z -20.
    /// </summary>
    private const string Yard = """
            "Ground": { "at": [0, -0.5, -5], "components": { "BoxCollider": { "_size": [60, 1, 30] } } },
            "Raised": { "at": [0, -0.4, 15], "components": { "BoxCollider": { "_size": [60, 1, 10] } } },
            "Ramp": { "at": [0, 1, 23.5], "turn": [-20, 0, 0], "components": { "BoxCollider": { "_size": [60, 1, 8] } } },
            "Hill": { "at": [0, 2.3, 35], "components": { "BoxCollider": { "_size": [60, 1, 16] } } },
            "Wall": { "at": [5, 1, 0], "components": { "BoxCollider": { "_size": [1, 2, 60] } } },
            "Post": { "at": [-4.2, 1, 0], "components": { "BoxCollider": { "_size": [2, 2, 2] } } },
            "Brink": { "at": [-20, 1, -19], "components": { "BoxCollider": { "_size": [2, 2, 2] } } },
            "Fire": { "at": [0, 0.3, -10], "components": {
                "BoxCollider": { "_size": [4, 1, 1], "_isTrigger": true },
                "TriggerDetector": {},
                "TriggerDamagerApplyState": {
                    "_damagedAttributeKey": "Attributes/Health", "_damageApplicableMainTags": ["Characters/Tags/Player"],
                    "_damage": 60, "_triggerDetector": "."
                },
                "RQMain": { "_beginOnStart": true, "_running": "." }
            } },
            "Stone": { "from": "Levels/Props/Coal", "at": [-10, 0.3, -10], "scale": [3, 0.6, 1.2] },
            "Hud": { "components": { "Canvas": {} }, "children": { "Stick": { "components": { "Joystick": {} } } } },
            "Mind": { "from": "Characters/Mind", "at": [0, 0.3, 0] },
            "Eye": { "from": "Levels/Eye" }
        """;

    /// <summary>
    /// Walking speed in units per second, from which the expected distances are derived.
    /// </summary>
    private const float Pace = 6;

    private readonly IMainBehaviour _mind;

    public PlayerMindTests()
        : base(Yard) => _mind = RQMainGroups.Player;

    private Vector3 Position
    {
        get => _mind.MovementTransform.Position;
        // Writes the transform directly, so the player jumps there without touching what lies
        // between.
        set => _mind.MovementTransform.Position = value;
    }

    [Fact]
    public void Mind_responds_at_once_holds_its_speed_and_stops_without_sliding()
    {
        Input.Set(Key.W, true);
        Run(2 * Frame);
        Assert.True(Position.Z > 0);
        Run(1);
        Assert.InRange(Position.Z, Pace * 0.98f, Pace * 1.02f);

        Input.Set(Key.W, false);
        var released = Position;
        Run(1);
        // Measured from the moment of release, so up to 0.25 units of slowing down are accepted in
        // the whole second.
        Assert.InRange(Position.Z - released.Z, 0, 0.25f);
    }

    [Fact]
    public void Moving_allocates_only_for_its_sounds()
    {
        Input.Set(Key.W, true);
        // A second of walking comes first, so that what is allocated only on first use stays out
        // of the measurement.
        Run(1);
        Input.Set(Key.W, false);
        var goesLeft = false;
        Assert.InRange(Memory.AllocatedBy(1, CrossTheLane), 0, 300);

        void CrossTheLane()
        {
            // Each call turns round, so repeated calls go back and forth over the same 6 units
            // instead of ending at the wall.
            goesLeft = !goesLeft;
            Input.Set(Key.A, goesLeft);
            Input.Set(Key.D, !goesLeft);
            Run(1);
        }
    }

    [Fact]
    public void Hat_is_not_stretched_with_the_moving_blob()
    {
        Input.Set(Key.W, true);
        Run(0.2f);
        var hat = _mind.MovementTransform.Find("Blob/Body/Core/Hat")!;
        var blob = hat.Parent!.LossyScale;
        // Proves that the blob really is stretched at this moment; otherwise the equal hat scales
        // below would show nothing.
        Assert.True(blob.Z > blob.X * 1.2f);
        Assert.Equal(hat.LossyScale.X, hat.LossyScale.Z, 0.001f);
    }

    [Fact]
    public void Mind_slides_along_walls_and_around_corners()
    {
        Position = new Vector3(4.2f, 0.3f, 0);
        Press(1, Key.D, Key.S);
        // At x 4.2 the player touches the wall. D and S share the speed, so only the S part
        // remains: 6 * 0.707 = 4.24 units in one second.
        Assert.InRange(Position.Z, -Pace * 0.72f, -Pace * 0.68f);

        // The mind's center just clears the post's edge, or just fails to.
        foreach (var x in new[] { -3.1f, -3.38f })
        {
            Position = new Vector3(x, 0.3f, -4);
            Press(1.5f, Key.W);
            // Unhindered, 1.5 seconds lead from z -4 to 5. The lower limit lets the way around the
            // corner cost 1.2 units at most.
            Assert.InRange(Position.Z, 3.8f, 5);
        }
        // Now the center is 0.4 inside the post's edge at x -3.2, too far for a corner slide. The
        // player has to stop 0.3 before the face at z -1.
        Position = new Vector3(-3.6f, 0.3f, -4);
        Press(1.5f, Key.W);
        Assert.InRange(Position.Z, -1.4f, -1.2f);

        // The corner slide never leads off the edge of the ground.
        Position = new Vector3(-24, 0.3f, -19.8f);
        Press(1.5f, Key.D);
        Assert.InRange(Position.Z, -19.9f, -19.7f);
    }

    [Fact]
    public void Mind_stays_grounded_over_curbs_and_crests()
    {
        Position = new Vector3(0, 0.3f, 6);
        Input.Set(Key.W, true);
        for (var frame = 0; frame < 270; frame++)
        {
            Runtime.Frame(Frame);
            // The center rests 0.3 above level ground. A larger gap means that the player took off
            // at a crest, a smaller one that it sank in.
            if (Physics.Raycast(Position, -Vector3.UnitY, out var ground))
                Assert.InRange(ground.Distance, 0.2f, 0.55f);
        }
        // Without this, a player stuck at the curb would pass every check of its height.
        Assert.True(Position.Z > 30);
    }

    [Fact]
    public void Camera_follows_the_mind_smoothly()
    {
        var camera = Camera.Main!;
        Input.Set(Key.W, true);
        Run(1);
        var (last, lastStep) = (camera.Transform.Position, 0f);
        for (var frame = 0; frame < 60; frame++)
        {
            Runtime.Frame(Frame);
            var step = camera.Transform.Position.Z - last.Z;
            // The first step has no earlier one to compare with. After that, the change between
            // steps is limited, which catches jerks that a limit on the step itself would let
            // through.
            if (frame > 0)
                Assert.InRange(step - lastStep, -0.01f, 0.01f);
            (last, lastStep) = (camera.Transform.Position, step);
        }
        var seen = camera.WorldToViewportPoint(Position);
        Assert.InRange(seen.X, 0.45f, 0.55f);
        Assert.InRange(seen.Y, 0.3f, 0.7f);
    }

    [Fact]
    public void Fire_damages_and_then_kills_the_mind()
    {
        var recorded = new List<string>();
        Channel("Characters/MindSignals/Hurt").Register(() => recorded.Add("hurt"));
        Channel("Characters/MindSignals/Lost").Register(() => recorded.Add("lost"));
        Resources
            .Load<MBEventSignalContainer>("Levels/Signals/AgentKilled")!
            .Register(killed => recorded.Add(killed == _mind ? "killed" : "?"));
        var blob = _mind.GetDataSet<RQPlayerDataSet>().BlobParticle!.SceneObject;

        Position = new Vector3(0, 0.3f, -8);
        // Half a second covers 3 units, from z -8 to about -11, so the player leaves the fire on
        // the far side and the way back counts as a new entry.
        Press(0.5f, Key.S);
        Assert.Equal(40, RQAttributes.GetHealth(_mind).Current);
        Press(0.5f, Key.W);

        // The first crossing takes health from 100 to 40 and the second uses up the rest. The
        // deadly hit still reports hurt before killed and lost.
        Assert.Equal(["hurt", "hurt", "killed", "lost"], recorded);
        Assert.True(_mind.GetDataSet<OrdynLivingDataSet>().IsDead);
        Assert.False(blob.ActiveSelf);

        _mind.GetDataSet<OrdynLivingDataSet>().ShouldReviveTrigger = true;
        Run(0.1f);
        Assert.Equal(100, RQAttributes.GetHealth(_mind).Current);
        Assert.True(blob.ActiveSelf);
    }

    [Fact]
    public void Burning_stone_deals_damage_each_second_of_contact()
    {
        var health = RQAttributes.GetHealth(_mind);
        Position = new Vector3(-10, 0.3f, -12);
        Input.Set(Key.W, true);
        Run(0.9f);
        Assert.Equal(80, health.Current);
        Run(0.8f);
        Assert.Equal(60, health.Current);

        Input.Set(Key.W, false);
        Press(0.2f, Key.S);
        // Two seconds without contact would be time for further damage if the stone kept counting.
        Run(2);
        Assert.Equal(60, health.Current);
    }

    /// <summary>
    /// Holds the keys together for the given time. The extra frame at the end lets the game see the
    /// release before the test looks or presses again.
    /// </summary>
    private static void Press(float seconds, params Key[] keys)
    {
        foreach (var key in keys)
            Input.Set(key, true);
        Run(seconds);
        foreach (var key in keys)
            Input.Set(key, false);
        Runtime.Frame(Frame);
    }
}
