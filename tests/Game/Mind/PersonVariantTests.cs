/*
 * Spawns a person with extra state components, or a small inline object, and checks what those
 * states change in the running game. Most tests go through BeginWith, which puts the given
 * components on a child named Extra, starts the level, then initializes and enters each state by
 * hand. The test then changes health, tags or positions and runs some game time before it looks at
 * the result. Where a test asserts without running first, the effect has to be immediate.
 */
using Game;

namespace Tests;

/// <summary>Optional states that a level can add to a person.</summary>
public sealed class PersonVariantTests : FightTest
{
    [Fact]
    public void Custom_attributes_and_style_replace_those_of_the_template()
    {
        var guard = BeginWith(
            """
            "AgentCustomAttributeData": { "Health": 12, "AIMoveSpeed": 1.5, "HealthGK": "Attributes/Health" },
            "RQChangeGroundLocomotionStyleState": { "_desiredStyleIndex": 7 }
            """
        );

        Assert.Equal((12, 1.5f), (Health(guard).CurrentMax, guard.GetDataSet<AIAgentDataSet>().Agent.MaxSpeed));
        Assert.Contains(guard.GetComponentsInChildren<Transform>(), part => part.Name == "Shotgun");
    }

    [Fact]
    public void Raised_gun_pose_starts_over_even_when_it_is_taken_in_quick_succession()
    {
        Begin(Person("Shotgunner", 0, 30));
        // Single also asserts that exactly one such state is running, so the layer read below
        // belongs to the pose that is restarted.
        var pose = Scenes.FindComponents<AgentUpperBodyAnimationState>().Single(state => state.IsRunning);
        var main = pose.Main;
        for (var entry = 0; entry < 4; entry++)
        {
            Run(0.1f);
            pose.CheckoutExit();
            pose.CheckoutEnter(main);
            // No frame runs between entering and this check, so the time must be exactly 0. A pose
            // that merely carried on would show the 0.1 seconds just played.
            Assert.Equal(0, main.GetDataSet<CharacterDataSet>().Clipster.Layers[1].Current!.NormalizedTime);
        }
    }

    [Fact]
    public void Bullet_pivot_moves_to_the_style_muzzle_and_returns_to_its_own_pose()
    {
        var guard = BeginWith(""" "PivotParentState": { "_pivotOnStyle": "./Marker" } """);
        var muzzle = guard.Muzzle();
        // Marker stands at (1, 2, 3) within Extra, so a zero local position shows that the muzzle
        // moved onto it instead of keeping its old place in the world.
        Assert.Equal(("Marker", Vector3.Zero), (muzzle.Parent!.Name, muzzle.LocalPosition));

        guard.GetComponentInChildren<PivotParentState>()!.CheckoutExit();

        Assert.Equal((guard.Transform, new Vector3(0.15f, 1.1f, 0.7f)), (muzzle.Parent, muzzle.LocalPosition));
    }

    [Fact]
    public void Burning_person_shows_one_effect_and_raises_its_die_channel_only_at_minimum_health()
    {
        var guard = BeginWith(
            """
            "RQBurningCheckState": { "_burningFX": "Effects/Stars" },
            "MinHealthEventSenderState": { "_healthKey": "Attributes/Health", "_dieEvent": "Feedback/Stab" }
            """
        );
        var raised = 0;
        GameRun.Channel("Feedback/Stab").Register(() => raised++);
        // Counted before the tag is added, so that one effect, and not one for each frame of the
        // burning second, makes the count rise by exactly 1.
        var childCount = guard.Transform.Children.Count;

        guard.AddTag("Burning");
        Run(1);
        Assert.Equal(childCount + 1, guard.Transform.Children.Count);

        // It may return to its pool by itself, where another user can take it.
        var flames = guard.Transform.Children[^1].GetComponent<GOPoolMember>()!;
        flames.ReturnPool();
        Assert.False(flames.SceneObject.ActiveSelf);
        Run(0.1f);
        // The same pooled object has to be active again as the last child: the state must notice
        // that its effect has gone and take one from the pool anew.
        Assert.True(guard.Transform.Children[^1].Name.StartsWith("Stars") && flames.SceneObject.ActiveSelf);

        Health(guard).Current = 1;
        Assert.Equal(0, raised);
        // A value below zero stands for damage that overshoots. The 0.2 seconds afterwards span
        // several checks, yet the channel may be raised only once.
        Health(guard).Current = -5;
        Run(0.2f);
        Assert.Equal(1, raised);
    }

    [Fact]
    public void Changed_hostile_tags_detect_the_player_until_the_player_is_removed()
    {
        var guard = BeginWith(
            """
            "RQSetProximityDetectionTagsState": { "_hostileTags": ["Player"] }, "AgentProximityDetectionState": {}
            """
        );
        guard.GetComponentInChildren<TriggerDetector>()!.SceneObject.Layer = Layers.Named("Default");
        var proximity = guard.GetDataSet<AgentProximityHostileDetectionData>();
        Mind.MovementTransform.Position = Position(guard) + new Vector3(0, 0.5f, 8);
        Run(0.2f);
        Assert.Equal([Mind], proximity.DetectedMainList);

        // This state is made on its own and entered with the guard as its main, so it has to find
        // the detection data through the guard.
        Authored.Make<RQRemovePlayerFromProximityDetectionState>().CheckoutEnter(guard);
        Run(0.2f);

        Assert.Empty(proximity.DetectedMainList);
    }

    [Fact]
    public void Required_target_tags_switch_with_the_grabbed_object()
    {
        Begin(Person("Thrower", 0, 30));
        var thrower = Find("Thrower");
        var grabber = thrower.GetDataSet<ObjectGrabberDataSet>();
        // The collection is fetched once and read after each change, so the state has to edit it
        // in place; a replaced collection would leave this variable outdated.
        var required = thrower.GetDataSet<AgentTargetingDataSet>().MustExistTagsOnTarget;
        InlineTemplate
            .Spawn(
                """
                "components": { "RQAgentTargetingTagControl": {
                    "_targetingTagsWhenGrabbedObject": ["Characters/Tags/Player"], "_targetingTagsWhenNotGrabbedObject": ["Characters/Tags/Enemy"]
                } }
                """
            )
            .GetComponent<MonoStateComponent>()!
            .CheckoutEnter(thrower);
        var crate = InlineTemplate.Spawn(""" "from": "Levels/Props/Objects/LooseCrate" """, new Vector3(9, 1, 9));
        Run(0.1f);
        // Entering the state adds no tag by itself. The Enemy tag appears only after an object has
        // been grabbed and let go.
        Assert.Empty(required);

        grabber.GrabbedObject = crate.GetComponent<IMainBehaviour>();
        Assert.Equal(["Player"], required);

        grabber.GrabbedObject = null;
        Assert.Equal(["Enemy"], required);
    }

    [Fact]
    public void Horizontal_spine_aim_yaws_toward_the_target_and_gives_the_solver_its_height()
    {
        var rig = InlineTemplate.Spawn(
            """
            "components": {
                "AimIK": { "AimTransform": "./Spine", "TargetPosition": [0, 0, 5] },
                "SpineAimIKHorizontalAim": { "_aimTarget": "./Target", "_aimIK": "." }
            },
            "children": { "Spine": {}, "Target": { "at": [4, 3, 0] } }
            """
        );

        Run(0.05f);

        // The target lies at (4, 3, 0) from the rig. Without its height that is straight along X,
        // so the spine must face (1, 0, 0) and not tilt upward.
        Assert.InRange(Vector3.Distance(Vector3.UnitX, rig.Transform.Find("Spine")!.Forward), 0, 0.001f);
        // Only Y is taken from the target: the authored (0, 0, 5) becomes (0, 3, 5).
        Assert.Equal(new Vector3(0, 3, 5), rig.GetComponent<AimIK>()!.TargetPosition);
    }

    /// <summary>Each state of the entries is entered once play has begun.</summary>
    private IMainBehaviour BeginWith(string states)
    {
        // With two dollar signs, single braces are plain text and only the doubled ones insert the
        // states. Marker is there for states that need a path to another transform.
        var extra = $$"""
            "children": { "Extra": { "components": { {{states}} }, "children": { "Marker": { "at": [1, 2, 3] } } } }
            """;
        Begin(Person("Guard", 0, 30, changes: extra));
        var guard = Find("Guard");
        // Each state is initialized for the guard before it is entered, and the states are entered
        // in the order in which GetComponents returns them.
        foreach (var state in guard.Transform.Find("Extra")!.GetComponents<MonoStateComponent>())
        {
            state.InitializeFor(guard);
            state.CheckoutEnter(guard);
        }
        return guard;
    }
}
