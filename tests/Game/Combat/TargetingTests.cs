/*
 * Checks how a watcher picks, keeps and drops its current target, by sight or by proximity.
 * Watcher builds an agent from inline JSON with one of the two state sets, Sight or Proximity, and
 * starts it. Hostile places fighters relative to the shared Origin with the tag and layer that the
 * watcher looks for. Tests then move, disable or retag them, step the Clock so that detection and
 * selection can run, and read the outcome through Target.
 */
using Game;

namespace Tests;

public sealed class TargetingTests : LevelTest
{
    /// <summary>
    /// A JSON fragment that Watcher splices into its Running child. The detection state finds
    /// candidates and the selection state picks the current target from them, so both are needed.
    /// </summary>
    private const string Sight = """
        "AgentLineOfSightDetectionState": {
            "_lookRayPivot": { "options": "Direct", "default": "/" }, "_targetLookPivot": "Characters/Body/Spine"
        },
        "AgentCurrentTargetFieldOfViewSelectionState": {}
        """;

    private const string Proximity = """
        "AgentProximityDetectionState": {}, "AgentCurrentTargetProximitySelectionState": {}
        """;

    /// <summary>
    /// The watcher stands here, unrotated and facing +Z. Positions set directly in a test have to
    /// add this offset, as Hostile does.
    /// </summary>
    private static readonly Vector3 Origin = new(100, 50, 100);

    public TargetingTests()
        : base("") { }

    /// <summary>
    /// The row (3, 5, 4) is about 37 degrees off axis on the ground but about 56 degrees in space,
    /// and it is seen while (4, 0, 4) at 45 degrees is not. The angle limit therefore disregards
    /// height. The row at 11 fails on distance alone, and the last row repeats the first with a
    /// wall added.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 6, false, true)]
    [InlineData(3, 5, 4, false, true)]
    [InlineData(4, 0, 4, false, false)]
    [InlineData(0, 0, 11, false, false)]
    [InlineData(0, 0, 6, true, false)]
    public void Sight_needs_range_angle_and_a_clear_line(float x, float y, float z, bool hasWall, bool isSeen)
    {
        var watcher = Watcher(Sight);
        var hostile = Hostile(x, y, z);
        // The wall stands at z 3, halfway to the hostile at 6, so only the line of sight differs
        // from the first row.
        if (hasWall)
            InlineTemplate.Spawn(""" "components": { "BoxCollider": { "_size": [2, 2, 1] } } """, Origin.AddZ(3));

        // Sight is not instant: the target is still null at 0.7 seconds and has to be set by 0.9.
        Clock.Run(0.7f);
        Assert.Null(Target(watcher));
        Clock.Run(0.2f);

        Assert.Equal(isSeen ? hostile : null, Target(watcher));
        Assert.Equal(isSeen ? "Alert" : "Calm", watcher.GetComponentInChildren<MeshRenderer>()!.SharedMaterial.Name);
    }

    [Fact]
    public void Hostile_that_leaves_the_cone_is_dropped_without_allocating()
    {
        var watcher = Watcher(Sight);
        var hostile = Hostile(0, 0, 5);
        Clock.Run(1);
        // Measured after a second of running, with the target already held, so allocations of the
        // first frames do not count.
        Assert.Equal(0, Memory.AllocatedBy(50, () => Clock.Frames(1)));

        // Still 5 away but directly behind the watcher, so it is the angle and not the range that
        // loses it.
        hostile.Transform.Position = Origin.AddZ(-5);
        Clock.Run(0.5f);

        Assert.Null(Target(watcher));
    }

    [Theory]
    [InlineData("leaves with another tag")]
    [InlineData("collider disabled")]
    [InlineData("destroyed")]
    [InlineData("leaves while the state is off")]
    [InlineData("deactivated and active again elsewhere")]
    public void Proximity_moves_on_to_the_next_nearest_when_the_target_is_lost(string loss)
    {
        var watcher = Watcher(Proximity);
        // The nearer one stands behind the watcher, which shows that proximity goes by distance
        // and ignores facing.
        var (far, near) = (Hostile(0, 0, 6), Hostile(0, 0, -3));
        Clock.Frames(3);
        Assert.Same(near, Target(watcher));

        if (loss == "destroyed")
            DestroyNow(near.SceneObject);
        else if (loss == "collider disabled")
            near.GetComponent<Collider>()!.Enabled = false;
        else
            near.Transform.Position = Origin.AddZ(-30);
        // The tag changes after the move but before a frame runs, so the exit is noticed on an
        // object that no longer has a hostile tag. Removal must not depend on the tag still
        // matching.
        if (loss == "leaves with another tag")
            near.SceneObject.Tag = "Enemy";
        // No frame runs between the move and the toggle, so the hostile leaves the sensor by being
        // switched off and reappears out of reach.
        if (loss == "deactivated and active again elsewhere")
        {
            near.SceneObject.SetActive(false);
            near.SceneObject.SetActive(true);
        }
        // The watcher is stopped and begun again before a frame has run, so the restarted state
        // must not bring back the old entry.
        if (loss == "leaves while the state is off")
        {
            watcher.StopIfNot();
            watcher.BeginIfNot();
        }
        Clock.Frames(3);

        // The lost hostile must be gone from the list itself, not merely outranked by the other
        // one.
        Assert.Equal([far], watcher.GetDataSet<AgentProximityHostileDetectionData>().DetectedMainList);
        Assert.Same(far, Target(watcher));
    }

    [Fact]
    public void Proximity_keeps_a_main_until_its_last_collider_has_left()
    {
        var watcher = Watcher(Proximity);
        var hostile = Hostile(0, 0, 3);
        var tail = hostile.SceneObject.AddComponent<BoxCollider>();
        Clock.Frames(3);

        // The check comes before each disable, so on the last pass it proves that a single
        // remaining collider is enough to keep the target.
        foreach (var collider in hostile.SceneObject.GetComponents<Collider>())
        {
            Assert.Same(hostile, Target(watcher));
            collider.Enabled = false;
            Clock.Frames(3);
        }

        Assert.Null(Target(watcher));
        tail.Enabled = true;
        Clock.Frames(3);
        Assert.Same(hostile, Target(watcher));
    }

    [Fact]
    public void Last_attacker_is_the_target_while_it_passes_the_tag_rule()
    {
        var watcher = Watcher(Proximity);
        // At 40 it is beyond the sensor's reach, so only the reported attack can make it the
        // target.
        var sniper = Hostile(0, 0, 40);
        watcher.GetDataSet<HittableDataSet>().NotifyAttack(new(sniper, default));
        Clock.Frames(1);
        Assert.Same(sniper, Target(watcher));

        sniper.AddTag("Friend");
        watcher.GetDataSet<AgentTargetingDataSet>().MustNotExistTagsOnTarget.Add("Friend");
        Clock.Frames(1);

        Assert.Null(Target(watcher));
    }

    [Fact]
    public void Hit_by_a_rocket_keeps_the_target_only_while_it_is_targetable()
    {
        var watcher = Watcher(Proximity);
        var hostile = Hostile(0, 0, 3);
        Clock.Frames(3);
        // The attacker is a rocket, not a hostile. The hostile then moves out of reach yet remains
        // the target, so the hit must have preserved it.
        watcher.GetDataSet<HittableDataSet>().NotifyAttack(new(Actors.Make("Rocket"), default));
        hostile.Transform.Position = Origin.AddZ(30);
        Clock.Frames(3);
        Assert.Same(hostile, Target(watcher));

        hostile.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        Clock.Frames(1);

        Assert.Null(Target(watcher));
    }

    [Fact]
    public void Targetable_tag_changes_after_the_value_that_it_mirrors()
    {
        var main = Hostile(0, 0, 0);
        var data = main.GetDataSet<AgentTargetableDataSet>();
        Authored.With(data, "_targetableTag", Resources.Load<GenericKey>("Characters/Tags/Targetable"));
        List<bool> seen = [];
        // Records the value at the moment the tags change. An entry showing the old value would
        // mean that the tag moved first.
        main.onTagsChanged += (_, _) => seen.Add(data.IsTargetable);
        // When this event is raised the tag must already agree, which fixes the order as value,
        // tag, event.
        data.onIsTargetableChanged += (_, _, now) => Assert.Equal(now, main.ContainsTag("Targetable"));

        data.IsTargetable = false;
        data.IsTargetable = true;
        data.IsTargetable = false;

        // Three assignments give two tag changes. The main does not carry the tag yet when the
        // first false arrives, so nothing is removed; true then adds it and the last false removes
        // it.
        Assert.Equal([true, false], seen);
    }

    private static IMainBehaviour? Target(IMainBehaviour main) =>
        main.GetDataSet<AgentTargetingDataSet>().CurrentTarget;

    /// <summary>
    /// Tag and layer are "Player" because the watcher's hostile tags and layer mask name exactly
    /// that. A hostile without them would go unnoticed.
    /// </summary>
    private static RQMain Hostile(float x, float y, float z)
    {
        var main = Fighters.Create("Hostile");
        main.SceneObject.Tag = "Player";
        main.SceneObject.Layer = Layers.Named("Player");
        main.Transform.Position = Origin + new Vector3(x, y, z);
        main.GetDataSet<AgentTargetableDataSet>().IsTargetable = true;
        return main;
    }

    /// <summary>
    /// Places the given states under the Running child that the main runs. Detectors and data are
    /// wired for both senses whichever states are passed. Initialization comes before begin.
    /// </summary>
    private static RQMain Watcher(string states)
    {
        var json = $$"""
            "components": {
                "ConfigurableBlackboard": {},
                "RQMain": { "_blackboard": ".", "_running": "./Running" },
                "AgentManifest": {
                    "_lineOfSightDetectionData": {
                        "_hostileLayerMask": "Player", "_obstacleLayerMask": "Default", "_hostileTags": ["Player"], "_detector": "./Cone",
                        "_detectedMaterial": "Characters/ConeColors/Alert", "_undetectedMaterial": "Characters/ConeColors/Calm"
                    },
                    "_proximityDetectionData": { "_hostileTags": ["Player"], "_triggerDetector": "./Sensor" }
                }
            },
            "children": {
                "Cone": { "from": "Characters/Senses/Cone" },
                "Sensor": { "from": "Characters/Senses/Sensor" },
                "Running": { "components": { "GOMultiState": {}, {{states}} } }
            }
            """;
        var main = InlineTemplate.Spawn(json, Origin).GetComponent<RQMain>()!;
        main.InitializeIfNot();
        main.BeginIfNot();
        return main;
    }
}
