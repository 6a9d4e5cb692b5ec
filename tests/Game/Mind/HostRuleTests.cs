/*
 * Checks what happens when the mind takes a host and loses it again: who may die, whose health a
 * hit reaches, and how gates, spikes, freezes and copies react. The level tests describe people as
 * text, start the level with Begin, enter a host through Take or by coming close, and raise
 * signals by asset path. Run and RunUntil then advance the game before the asserts. Tags, handlers
 * and snapshots have to be in place before the takeover or signal they concern. The bundle test
 * needs no level and works on templates added as text.
 */
using Game;

namespace Tests;

public sealed class HostRuleTests : FightTest
{
    [Theory]
    [InlineData("KillHost", false)]
    [InlineData("ForceKillHost", true)]
    public void Host_that_cannot_be_left_willingly_dies_only_by_force(string request, bool dies)
    {
        // The two numbers are x and z on the floor, so the host stands 20 ahead on the middle line
        // and the guard well off to the side.
        Begin(Person("Golden", 0, 20), Person("Guard", 15, 55));
        Find("Golden").AddTag("CannotBeKilledWillingly");
        var host = Take("Golden");

        Raise("Levels/Signals/" + request);
        Run(0.5f);

        // Death and leaving are compared as a pair: KillHost expects (false, true), still alive
        // with the mind inside, and ForceKillHost expects (true, false).
        Assert.Equal((dies, !dies), (IsDead(host), Player.InsideHost));
    }

    [Theory]
    [InlineData("KillHost")]
    [InlineData("ForceKillHost")]
    public void Mind_moves_freely_after_losing_a_host_in_the_frame_of_the_takeover(string request)
    {
        // At z 2.5 the host is close enough to be taken without Take. RunUntil returns once the
        // mind is inside and the signal follows with no Run between, so entering and leaving share
        // a frame.
        Begin(Person("Golden", 0, 2.5f), Person("Guard", 15, 55));
        RunUntil(() => Player.InsideHost);

        Raise("Levels/Signals/" + request);
        Steer(0, 1);
        Run(1);

        // A mind stuck in the state of the takeover would stay near z 2.5 or at the wrong height.
        // Passing z 5 within a second shows that steering works again.
        Assert.Equal(0.3f, Position(Mind).Y, 0.05f);
        Assert.True(Position(Mind).Z > 5, $"The mind is still at {Position(Mind)}");
    }

    [Fact]
    public void Damage_to_the_mind_inside_a_host_is_not_undone_by_the_next_hit_on_the_host()
    {
        Begin(Person("Golden", 0, 20), Person("Guard", 15, 55));
        var host = Take("Golden");

        // Both hits count against one pool: 100 - 15 - 5 = 80, read the same from mind and host.
        // If the second hit were applied to a stale 100, the mind would be back at 95.
        Health(Mind).Current -= 15;
        Health(host).Current -= 5;

        Assert.Equal((80, 80), (Health(Mind).Current, Health(host).Current));
    }

    [Theory]
    [InlineData(5, 95)]
    [InlineData(100, 0)]
    public void Hit_in_the_frame_of_a_takeover_meets_the_health_of_the_mind(float damage, float left)
    {
        Begin(Person("Golden", 0, 20), Person("Guard", 15, 55));
        // The host has 1 health left and the hit lands inside the change event itself. The mind's
        // 100 has to be in force by then: 5 damage leaves 95, and 100 leaves 0.
        Health(Find("Golden")).Current = 1;
        Player.onMainHostChanged += (_, _, host) => Health(host!).Current -= damage;

        Take("Golden");
        Run(0.5f);

        Assert.Equal(left, Health(Mind).Current);
    }

    [Fact]
    public void Host_taken_inside_the_end_area_wins()
    {
        // The host already stands in the end area when he is taken, and nobody steers, so the win
        // cannot depend on walking in. The door has one second to open.
        Begin(Person("Golden", 0, 58.6f), Person("Guard", 15, 20));
        Run(0.2f);

        Take("Golden");

        RunUntil(() => Level.LevelEndDoorIsOpened, 1);
    }

    [Fact]
    public void Spikes_of_a_host_spare_the_mind_that_has_left_him()
    {
        // The spikes reach from z 20 to the victim at 27. After leaving, the mind is steered
        // forward over that same stretch and must end between 23 and 28 with its full 100 health.
        Begin(Person("SpikeMonk", 0, 20), Person("Golden", 0, 27), Person("Guard", 15, 55));
        Take("SpikeMonk");
        RunUntil(() => IsDead(Find("Golden")));

        Raise("Levels/Signals/KillHost");
        Steer(0, 1);
        Run(1);

        Assert.InRange(Position(Mind).Z, 23, 28);
        Assert.Equal(100, Health(Mind).Current);
    }

    [Fact]
    public void Host_with_a_use_limit_dies_after_that_many_attacks()
    {
        // Merged into the person's template, this allows two uses and raises KillHost 0.5 seconds
        // later.
        const string limit = """
            "children": { "Host": { "components": { "KillHostAfterUseDesiredAbility": {
                "_allowedSkillCount": 2, "_killHostEvent": "Levels/Signals/KillHost", "_killHostDelay": 0.5 } } } }
            """;
        Begin(Person("Shotgunner", 0, 20, changes: limit), Person("Golden", 0, 24));
        // With 1000 health the target outlives the attacks, so the count cannot stop at two merely
        // because nobody is left to hit.
        Health(Find("Golden")).SetAll(1000, 0);
        var host = Take("Shotgunner");
        var attacks = 0;
        // The event fires when an ability starts and when it ends; only the change to busy is
        // counted, or two attacks would give four.
        RQAttributes.GetBaseBodyAbilityUsage(host).onIsBusyUsingAbilityChanged += (_, _, isBusy) =>
            attacks += isBusy ? 1 : 0;

        RunUntil(() => IsDead(host));

        Assert.Equal(2, attacks);
    }

    [Fact]
    public void Waiting_gate_opens_only_when_its_own_enemy_is_taken_over()
    {
        // The gate names its enemy by path, which is why one Golden below is given the name Keeper
        // and the other is not.
        const string gate = """
            "Gate": { "from": "Enemies/WaitingGate/Gate", "at": [0, 0, 40],
                      "components": { "SpecialEnemyGateManifest": { "_enemyWaitingGateData": { "_enemyMains": ["/Keeper"] } } } }
            """;
        Begin(gate, Person("Golden", 0, 20, "Keeper"), Person("Golden", 9, 20, "Other"), Person("Guard", 15, 55));
        var bar = Find("Gate").SceneObject.Transform.Find("Bar")!;

        // Three near misses come first: another enemy is taken, the keeper gets an unrelated tag,
        // and a host is left. The bar must still be at exactly 0.5 two seconds later.
        Take("Other");
        Find("Keeper").AddTag("Burning");
        Raise("Levels/Signals/KillHost");
        Run(2);
        Assert.Equal(0.5f, bar.Position.Y);

        Take("Keeper");
        RunUntil(() => bar.Position.Y < -0.5f, 2);
    }

    [Fact]
    public void Takeover_ends_a_freeze_and_its_color_survives_a_damage_flash()
    {
        Begin(Person("Golden", 0, 20), Person("Guard", 15, 55));
        var host = Find("Golden");
        var skin = host.GetDataSet<CharacterDataSet>().HumanoidCharacterInstance!.GetFirstRendererWithTag("Skin")!;
        // The freeze is put on before the takeover, so walking from z 20 past 22 at the end is
        // possible only if the takeover lifts it.
        host.GetDataSet<OrdynDisableReceiverDataSet>().ActiveDisablePrefab = Resources.Load<SceneObject>(
            "Disables/Freeze"
        );
        Run(0.1f);
        // The hit comes directly before the takeover, so the flash is still due to end afterwards.
        // It must then leave the host material in place and not bring back the earlier one.
        Health(host).Current -= 1;

        Take("Golden");
        Steer(0, 1);
        Run(0.5f);

        Assert.Same(Resources.Load<Material>("Combat/Materials/Host"), skin.MaterialOverride);
        Assert.True(Position(host).Z > 22);
    }

    [Fact]
    public void Target_that_dies_during_the_blob_throw_is_not_converted_and_the_blob_returns()
    {
        // The kind is read when the level starts, so it is set before Begin.
        Kind = "Levels/Kinds/GroupBoss";
        Begin(Person("Civilian", 0, 8), Person("GroupBoss", 0, 55));
        Steer(0, 1);
        // Waiting for exactly one thrown block makes sure that the target dies while the blob is
        // in the air, neither before the throw nor after the conversion.
        RunUntil(() => ThrownBlobs() == 1);

        Health(Find("Civilian")).Current = 0;
        Run(1);

        Assert.Equal((0, 0), (Player.MindControlledList.Elements.Count, ThrownBlobs()));
        Assert.True(Position(Mind).Z > 7);

        // Thrown blobs are recognised by the start of their object name; renaming them would make
        // the count 0 and leave the wait above without an end condition.
        static int ThrownBlobs() => Scenes.FindComponents<Block>().Count(block => block.Name.StartsWith("Thrown"));
    }

    /// <summary>
    /// Each setting is spliced in behind the last property of the handler, hence the leading comma.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(""", "_removeJoints": true""")]
    [InlineData(""", "_isPuppetCharacter": true""")]
    public void Bundle_step_sets_up_a_plain_model_as_a_character(string settings)
    {
        Resources.AddText(
            "Bundle",
            $$"""
            { "template": {
                "components": { "CharacterBundleHandler": { "_mainBundleRoot": "./Figure", "_charRigidbodyParent": "."{{settings}} } },
                "children": { "Figure": { "components": { "Animator": {} }, "children": {
                    "Head": { "components": { "Rigidbody": {}, "SphereCollider": {}, "HingeJoint": {} } }
                } } }
            } }
            """
        );
        // The step runs again on a template that builds on one that is already loaded.
        Resources.Load<SceneObject>("Bundle");
        Resources.AddText("Derived", """{ "template": { "from": "Bundle" } }""");

        var character = Instantiate(Resources.Load<SceneObject>("Derived")!);

        var head = character.GetComponentInChildren<HumanoidBodyTransform>()!.Head!;
        // The head keeps its Rigidbody unless _removeJoints is set; the ragdoll tag is expected in
        // all three cases.
        Assert.Equal(
            ("CharacterRagdoll", settings.Contains("_removeJoints")),
            (head.SceneObject.Tag, head.GetComponent<Rigidbody>() is null)
        );
        Assert.Same(head.GetComponent<Collider>(), Assert.Single(head.GetComponent<CharacterBodyPart>()!.Colliders));
        // Single fails on a second capsule too, so a repeated step must not add its parts twice.
        Assert.Equal(1.85f, Assert.Single(character.GetComponents<CapsuleCollider>()).Height);
    }

    /// <summary>
    /// The number is how many copies exist right after the takeover: the Shotgunner sheds one at
    /// once, the Guard only when the ability is selected.
    /// </summary>
    [Theory]
    [InlineData("Shotgunner", 1)]
    [InlineData("Guard", 0)]
    public void Host_spawns_one_copy_that_collapses_once_its_ability_is_selected(string kind, int atOnce)
    {
        const string shedding = """
            "children": { "Host": { "components": { "RQCloneRigState": {
                "_disallowAbilitySelectKey": "Characters/Tags/KeepsAbility", "_event": "Levels/Signals/PowerSelected",
                "_playDataSetup": "Disables/Animations/Stunned", "_cloningParticle": "Characters/MindEffects/Burst" } } } }
            """;
        Begin(Person(kind, 0, 20, changes: shedding), Person("Golden", 15, 55));
        // Taken before the takeover, because Copies finds new figures by subtracting these from
        // the ones in the scene.
        var figures = Scenes.FindComponents<RQHumanoidCharacter>();
        Take(kind);
        Assert.Equal(atOnce, Copies().Count());

        var powerSelected = Resources.Load<ItemKeyEventSignalContainer>("Levels/Signals/PowerSelected")!;
        // Selecting twice must still leave a single copy, also for the Shotgunner, who already has
        // one.
        for (var i = 0; i < 2; i++)
            powerSelected.Raise(Resources.Load<ItemKeyProvider>("Cards/Punch")!);
        Run(3);

        var head = Assert.Single(Copies()).GetComponent<HumanoidBodyTransform>()!.Head!;
        // A head below 0.8 means that the copy has fallen, and z 17 to 23 that it lies near the
        // host's place at 20.
        Assert.InRange(head.Position.Y, 0, 0.8f);
        Assert.InRange(head.Position.Z, 17, 23);

        IEnumerable<RQHumanoidCharacter> Copies() => Scenes.FindComponents<RQHumanoidCharacter>().Except(figures);
    }
}
