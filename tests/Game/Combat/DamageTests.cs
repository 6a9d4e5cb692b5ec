/*
 * Checks the ways a fighter loses health: a raised hit signal, a hard landing, an overlap sphere,
 * an explosion and a trigger trap. The constructor adds the response component to the level
 * through JSON and loads the signal that Strike raises; the response turns that signal into
 * damage, and Note records the victim's attack notifications. The other tests spawn a damager from
 * inline JSON, let game time pass with Run, and compare health with the starting value of 100.
 */
using Game;

namespace Tests;

public sealed class DamageTests : LevelTest
{
    /// <summary>
    /// The event path here must match the one the constructor loads, or Strike would raise a signal
    /// that this response does not listen to. The multiplier of 2 is what turns the basic 30 damage
    /// into 60 when a player strikes an enemy.
    /// </summary>
    private const string Response = """
        "Response": { "components": { "RQPhysicalHitResponse": {
            "_enemyDamageMultiplier": 2, "_enemyTag": "Characters/Tags/Enemy", "_playerTag": "Characters/Tags/Player",
            "_damageInvulnerableTag": "Characters/Tags/DamageInvulnerable", "_physicalHitEvent": "Combat/PhysicalHit"
        } } }
        """;

    private readonly RQPhysicalHitResponse _response;
    private readonly MainToMainEventSignalContainer _hits;
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so the list starts empty
    /// without being cleared.
    /// </summary>
    private readonly List<AttackEventArg> _recorded = [];

    public DamageTests()
        : base(Response)
    {
        _response = Scenes.FindComponent<RQPhysicalHitResponse>()!;
        _hits = Resources.Load<MainToMainEventSignalContainer>("Combat/PhysicalHit")!;
    }

    /// <summary>
    /// A basic hit costs 30. Player against Enemy doubles it to 60, while a missing tag on either
    /// side leaves it at 30. An invulnerable target loses nothing but is still notified, whereas a
    /// target that the attacker's targeting rules reject gets neither damage nor a notification.
    /// </summary>
    [Theory]
    [InlineData("Player", "Enemy", 60, true)]
    [InlineData("", "Enemy", 30, true)]
    [InlineData("Player", "", 30, true)]
    [InlineData("Player", "DamageInvulnerable", 0, true)]
    [InlineData("Picky", "Enemy", 0, false)]
    [InlineData("Picky", "Wanted", 30, true)]
    [InlineData("Picky", "Wanted Friend", 0, false)]
    public void Hit_damage_depends_on_skill_power_and_side(string source, string target, float damage, bool isNotified)
    {
        var attacker = Fighters.Create("Attacker", source);
        // Splitting on the space lets one string carry two tags, so "Wanted Friend" meets the
        // required tag and the forbidden one at once.
        var victim = Fighters.Create("Victim", target.Split(' '));
        if (source == "Picky")
        {
            attacker.GetDataSet<AgentTargetingDataSet>().MustExistTagsOnTarget.Add("Wanted");
            attacker.GetDataSet<AgentTargetingDataSet>().MustNotExistTagsOnTarget.Add("Friend");
        }

        Strike(attacker, victim);

        Assert.Equal(100 - damage, Fighters.Health(victim));
        // The expected argument is a new object, so this relies on AttackEventArg comparing by
        // value. UnitX is the source point that Strike sends.
        Assert.Equal(isNotified ? [new AttackEventArg(attacker, Vector3.UnitX)] : [], _recorded);
        Assert.Empty(Resources.Errors);
    }

    /// <summary>
    /// Three strikes must be ignored for different reasons: the level has ended, the source has
    /// been destroyed, and the source is null.
    /// </summary>
    [Fact]
    public void Hits_count_only_while_a_level_runs_and_their_source_exists()
    {
        var attacker = Fighters.Create("Attacker");
        var victim = Fighters.Create("Victim");
        _response.OnGameModeEnd(false);
        Strike(attacker, victim);
        // The level must run again before the next strikes; otherwise they would be ignored for
        // the first reason and prove nothing about their source.
        _response.OnGameModeStart(false);
        // The variable still holds a reference after this, so the next strike passes a destroyed
        // source, which is a different case from null.
        DestroyNow(attacker.SceneObject);
        Strike(attacker, victim);
        Strike(null, victim);

        Assert.Equal(100, Fighters.Health(victim));
        Assert.Empty(_recorded);
    }

    /// <summary>
    /// With the skill list emptied there is no power to take damage from, so health stays at 100.
    /// The hit itself still counts, which is why one notification is expected.
    /// </summary>
    [Fact]
    public void Source_without_a_selected_skill_deals_no_damage()
    {
        var attacker = Fighters.Create("Attacker");
        var victim = Fighters.Create("Victim");
        attacker.GetDataSet<AbilityTypeDataSet>("Skill").Abilities.Clear();

        Strike(attacker, victim);

        Assert.Equal(100, Fighters.Health(victim));
        Assert.Single(_recorded);
    }

    /// <summary>The drop height sets the impact speed.</summary>
    [Theory]
    [InlineData(1, 100)]
    [InlineData(3, 80)]
    public void Collision_deals_damage_only_above_the_speed_threshold(float height, float health)
    {
        // No speed threshold is given, so the default of the state decides. A drop from height 1
        // must stay below it, and one from height 3 must exceed it and cost the 20 of _damage.
        Resources.AddText(
            "Test/Block",
            """
            { "template": { "components": {
                "BoxCollider": { "_size": [4, 1, 4] }, "CollisionDetector": {},
                "CollisionDamagerApplyState": {
                    "_damagedAttributeKey": "Attributes/Health", "_damageApplicableMainTags": ["Characters/Tags/Living"],
                    "_damage": 20, "_collisionDetector": "."
                }
            } } }
            """
        );
        // The state does not depend on a main to run it here: the test enters it by hand with a
        // null owner.
        Instantiate(Resources.Load<SceneObject>("Test/Block")!).GetComponent<MonoStateComponent>()!.CheckoutEnter(null);
        var victim = Fighters.Create("Victim");
        victim.SceneObject.AddComponent<ColliderOwnerPointer>().SetInitialOwner(victim);
        victim.SceneObject.AddComponent<CollisionDetectable>();
        // The fall has to build up the impact speed, so gravity is switched on explicitly.
        victim.GetComponent<Rigidbody>()!.UseGravity = true;
        victim.Transform.Position = new Vector3(0, 1 + height, 0);

        Run(1);

        Assert.Equal(health, Fighters.Health(victim));
    }

    /// <summary>
    /// Runs the same scene with two damager components, one of which may have to be entered as a
    /// state before it works.
    /// </summary>
    [Theory]
    [InlineData("OverlapSphereDamagerApplier")]
    [InlineData("OverlapSphereDamagerApplyState")]
    public void Overlap_deals_damage_every_physics_step(string damager)
    {
        Resources.AddText(
            "Test/Heat",
            $$"""
            { "template": { "components": {
                "{{damager}}": {
                    "_damagedAttributeKey": "Attributes/Health", "_damageApplicableMainTags": ["Characters/Tags/Living"],
                    "_damage": 1, "_radius": 2, "_layerMask": "Default"
                }
            } } }
            """
        );
        var near = Fighters.Create("Near");
        var far = Fighters.Create("Far");
        // With a radius of 2, a distance of 1 lies inside the sphere and a distance of 5 outside
        // it.
        near.Transform.Position = Vector3.UnitX;
        far.Transform.Position = new Vector3(5, 0, 0);
        var heat = Instantiate(Resources.Load<SceneObject>("Test/Heat")!);
        // The null-conditional call skips this step for a damager that is not a
        // MonoStateComponent.
        heat.GetComponent<MonoStateComponent>()?.CheckoutEnter(Fighters.Create("Owner"));

        Run(0.5f);

        // One point is lost per physics step, so a step of 0.02 seconds would give 25 steps and a
        // health of 75. The tolerance of 1.1 allows for one step more or less.
        Assert.Equal(100 - 0.5f / Time.FixedDelta, Fighters.Health(near), 1.1f);
        Assert.Equal(100, Fighters.Health(far));
    }

    /// <summary>
    /// Uses one explosion twice, as a pooled object would be. _onlyDamageOnce limits each use to
    /// one hit of 30, and restarting must lift that limit, so the victim goes from 100 to 70 to 40.
    /// </summary>
    [Fact]
    public void Explosion_hits_every_living_main_except_its_source()
    {
        Resources.AddText(
            "Test/Explosion",
            """
            { "template": { "components": {
                "SphereCollider": { "_radius": 3, "_isTrigger": true }, "TriggerDetector": {}, "ConfigurableBlackboard": {},
                "RQDoDamageOnCollisionState": {
                    "_detector": ".", "_physicalHitEvent": "Combat/PhysicalHit", "_targetedTransformCVK": "Characters/Body/Spine",
                    "_forcePivot": ".", "_forcePower": 2, "_onlyDamageOnce": true
                },
                "RQMain": { "_blackboard": ".", "_running": "." },
                "HitInfoManifest": {}
            } } }
            """
        );
        var thrower = Fighters.Create("Thrower");
        var victim = Fighters.Create("Victim");
        victim.Transform.Position = new Vector3(1, 0, 0);
        var spine = Resources.Load<TransformCVK>("Characters/Body/Spine")!;
        // The explosion looks for its target point under the Spine key, so the victim's blackboard
        // needs a value for it; its own transform serves.
        victim.VariableBlackboard!.SetValueOrCreateNewAndSet(spine, victim.Transform);
        var explosion = Instantiate(Resources.Load<SceneObject>("Test/Explosion")!).GetComponent<RQMain>()!;
        // HitInfoManifest supplies the data set fetched next, so the main is initialised before
        // the lookup.
        explosion.InitializeIfNot();
        var info = explosion.GetDataSet<PhysicalHitInfoDataSet>();
        (info.SourceMain, info.ApplierMain, info.IgnoreSourceMain) = (thrower, thrower, true);

        for (var use = 1; use <= 2; use++)
        {
            explosion.SceneObject.SetActive(true);
            explosion.BeginIfNot();
            Run(0.05f);
            Assert.Equal((100, 100 - 30 * use), (Fighters.Health(thrower), Fighters.Health(victim)));
            explosion.StopIfNot();
            explosion.SceneObject.SetActive(false);
            // The blast pushes the victim away, so it is put back within the radius of 3 for the
            // second use.
            victim.Transform.Position = new Vector3(1, 0, 0);
        }
        // The victim stood on the positive X side of the explosion, so the push must point
        // outwards and also upwards.
        Assert.True(victim.GetComponent<Rigidbody>()!.Velocity is { X: > 1, Y: > 1 });
        Assert.Empty(Resources.Errors);
    }

    /// <summary>
    /// The victim moves in and out of the trap four times. As Player it is not on the allowed list
    /// and keeps 100; as Enemy it drops to 70. The third visit comes about 0.2 seconds after that
    /// hit, inside the delay of 1, and costs nothing. The fourth follows a wait of 1 second and
    /// brings it to 40.
    /// </summary>
    [Fact]
    public void Damaging_trigger_hits_only_allowed_tags_and_pauses_between_hits()
    {
        var trap = InlineTemplate.Spawn(
            """
            "components": {
                "SphereCollider": { "_isTrigger": true }, "TriggerDetector": {},
                "RQDoDamageOnTrigger": {
                    "_detector": ".", "_physicalHitEvent": "Combat/PhysicalHit", "_targetedTransformCVK": "Characters/Body/Spine",
                    "_forcePivot": ".", "_doTagCheck": true, "_damageAllowedTransformTags": ["Enemy"], "_nextDamageDelay": 1
                }
            }
            """,
            new Vector3(20, 0, 0)
        );
        var (owner, victim) = (Fighters.Create("Owner"), Fighters.Create("Victim"));
        trap.GetComponent<RQDoDamageOnTrigger>()!.CheckoutEnter(owner);

        foreach (
            var (tag, wait, health) in new[]
            {
                ("Player", 0.1f, 100),
                ("Enemy", 0.1f, 70),
                ("Enemy", 0.1f, 70),
                ("Enemy", 1, 40),
            }
        )
        {
            (victim.SceneObject.Tag, victim.Transform.Position) = (tag, new Vector3(10, 0, 0));
            // Time must pass outside the trap so that the detector sees the victim leave and the
            // next move counts as a new entry.
            Run(wait);
            victim.Transform.Position = trap.Transform.Position;
            Run(0.1f);
            Assert.Equal(health, Fighters.Health(victim));
        }
    }

    /// <summary>
    /// Sends one hit through the signal, with the same main in both source positions. The source
    /// may be null, but the target must have a HittableDataSet.
    /// </summary>
    private void Strike(IMainBehaviour? source, IMainBehaviour target)
    {
        var hittable = target.GetDataSet<HittableDataSet>();
        // Removing the handler first keeps it attached once, however often the same target is
        // struck. Removing one that is not attached does nothing.
        hittable.onAttacked -= Note;
        hittable.onAttacked += Note;
        _hits.Raise(new(source, source, target, new() { SourcePoint = Vector3.UnitX }));
    }

    private void Note(IMainBehaviour main, AttackEventArg attack) => _recorded.Add(attack);
}

/// <summary>
/// Gives the main it is installed on a fresh PhysicalHitInfoDataSet. The explosion test names this
/// class in its JSON and then fills in the source and applier.
/// </summary>
public sealed class HitInfoManifest : MBDataSetManifest
{
    protected override void OnInstallManifestData(IMainBehaviour main) =>
        InstallData(main, new PhysicalHitInfoDataSet());
}
