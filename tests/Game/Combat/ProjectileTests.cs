/*
 * Fires bullets, arrows, missiles and grenades between two motionless fighters and checks how they
 * fly, hit and end. The constructor lays a ground slab and a wall, subscribes _hits to the
 * physical-hit channel, and stands _shooter at z 0 and _victim at z 6, so a test's hits collect in
 * one list. Launch takes a shot from the pool, and the test then sets its owner and target before
 * any time passes. Run advances simulated time, and the assertions read the hit list and the state
 * of the shot.
 */
using Game;

namespace Tests;

public sealed class ProjectileTests : LevelTest
{
    /// <summary>
    /// Hits accumulate over a whole test, so checks after a second launch compare against the
    /// running total, not against that launch alone.
    /// </summary>
    private readonly List<MainToMainInteractionArgs> _hits = [];
    private readonly RQMain _shooter;
    private readonly RQMain _victim;

    public ProjectileTests()
        : base(
            """
            "Ground": { "at": [0, -0.5, 0], "components": { "BoxCollider": { "_size": [60, 1, 60] } } },
            "Wall": { "at": [0, 1, -6], "components": { "BoxCollider": { "_size": [4, 4, 0.3] } } }
            """
        )
    {
        Resources.Load<MainToMainEventSignalContainer>("Combat/PhysicalHit")!.Register(_hits.Add);
        _shooter = Stand(new Vector3(0, 1.1f, 0));
        _victim = Stand(new Vector3(0, 1.1f, 6));
    }

    [Theory]
    [InlineData("Bullet", 1.1f, false)]
    [InlineData("Bullet", 0.3f, false)]
    [InlineData("Pellet", 1.1f, false)]
    [InlineData("SniperBullet", 0.3f, true)]
    public void Bullet_passes_its_shooter_and_hits_once_in_each_life(string shot, float targetHeight, bool homes)
    {
        // The launch height is the shooter's 1.1, so the 0.3 rows put this small victim 0.8 below
        // the muzzle.
        _victim.Transform.Position = new Vector3(0, targetHeight, 6);
        _victim.GetComponent<SphereCollider>()!.Radius = 0.3f;
        // The second round can receive the object that the first one released, so anything left
        // over from its first life would show up as a missing or extra hit.
        for (var life = 1; life <= 2; life++)
        {
            var bullet = Launch<ProjectileMover>(shot);
            (bullet.Owner, bullet.Target) = (_shooter, homes ? _victim.Transform : null);
            // The shot starts at the shooter's own position, so unless that collider is ignored
            // the first thing it touches could be its owner.
            bullet.SetIgnoredCollider(_shooter.GetComponent<Collider>());
            // Short enough that the bullet is still in flight, when the trail has to be emitting.
            Run(0.05f);
            Assert.True(bullet.Transform.Find("Trail")?.GetComponent<ParticleSystem>()!.IsEmitting);

            Run(0.6f);

            Assert.Equal(life, _hits.Count);
            Assert.Equal((_shooter, _victim), (_hits[^1].Source, _hits[^1].Target));
            // Inactive, not destroyed: the bullet went back to the pool.
            Assert.False(bullet.SceneObject.ActiveSelf);
        }
        // The extra second lets impact effects run out, so an effect still playing here would be
        // one that does not end by itself.
        Run(1);
        Assert.DoesNotContain(Scenes.FindComponents<ParticleSystem>(), particles => particles.IsPlaying);
    }

    [Fact]
    public void Bullet_flashes_where_it_was_placed_and_expires_when_it_misses()
    {
        // At x 9 and y 3 the path clears both the wall, which spans x -2 to 2, and the victim, so
        // only the lifetime can end this shot.
        var bullet = Launch<ProjectileMover>("Pellet", new Vector3(9, 3, 0));
        bullet.SpeedMultiplier = 2;
        Run(0.05f);
        var flash = Assert.Single(Scenes.FindComponents<PooledParticle>());
        Assert.Equal(new Vector3(9, 3, 0), flash.Transform.Position);
        // The multiplier is set after retrieval and still doubles the velocity. With a yaw of 0
        // the whole speed lies along +Z.
        Assert.Equal(2 * bullet.speed, bullet.GetComponent<Rigidbody>()!.Velocity.Z, 0.01f);

        // This brings the flight to 2.95 seconds and the next step to 3.05, which pins the
        // lifetime between the two.
        Run(2.9f);
        Assert.True(bullet.SceneObject.ActiveSelf);
        Run(0.1f);
        Assert.False(bullet.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Arrow_sticks_in_an_enemy_and_in_its_next_life_in_a_wall()
    {
        var arrow = ShootArrow();
        Run(0.6f);
        Assert.Equal(_victim, Assert.Single(_hits).Target);
        Assert.Equal(_victim.Transform, arrow.Transform.Parent);

        // The arrow is a child of the victim, so it goes inactive together with it. The next line
        // proves that the pool then hands out the same arrow again.
        _victim.SceneObject.SetActive(false);
        Assert.Same(arrow, Launch<ArrowMove>("Arrow", yaw: 180));
        arrow.Owner = _shooter;
        Run(1);

        Assert.Single(_hits);
        // The wall is centred at z -6 and 0.3 thick, so its near face is at -5.85. The tolerance
        // covers how deep the arrow sits.
        Assert.Equal(-5.85f, arrow.Transform.Position.Z, 0.3f);
        Assert.Equal(-1, arrow.Transform.Forward.Z, 0.01f);
        // An arrow stuck in the wall stays active until the lost signal releases it.
        GameRun.Raise("LevelLoop/Lost");
        Run(0.5f);
        Assert.False(arrow.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Arrow_launched_away_from_a_wall_with_its_shaft_inside_hits_the_enemy()
    {
        // The shooter stands 0.45 in front of the wall face at -5.85 and fires towards +Z, so the
        // shaft overlaps the wall behind it. That overlap must not count as an impact.
        _shooter.Transform.Position = new Vector3(0, 1.1f, -5.4f);
        ShootArrow();
        Run(1);

        Assert.Equal(_victim, Assert.Single(_hits).Target);
    }

    [Fact]
    public void Arrow_that_hit_the_player_drops_to_the_ground()
    {
        // Replaces the "Enemy" tag from Stand before the shot, so the arrow falls after the hit
        // where it would otherwise stick.
        _victim.SceneObject.Tag = "Player";
        var arrow = ShootArrow();
        Run(1.5f);

        Assert.Single(_hits);
        // The ground is centred at y -0.5 and 1 high, which puts its top at 0.
        Assert.Equal(0, arrow.Transform.Position.Y, 0.1f);
    }

    [Theory]
    [InlineData("Rocket", true)]
    [InlineData("Missile", true)]
    [InlineData("Rocket", false)]
    [InlineData("Missile", false)]
    public void Missiles_hit_a_target_that_still_exists_and_leave_nothing_behind(string shot, bool targetStays)
    {
        // Eight missiles leave the same point together, so the expected count of 8 also shows that
        // they do not use each other up.
        for (var i = 0; i < 8; i++)
        {
            var missile = Launch<HomingMissile>(shot);
            missile.UpdateTarget(_victim.Transform, Vector3.UnitY);
            (missile.Owner, missile.TargetMain) = (_shooter, _victim);
        }
        // The missiles are already under way when the target disappears, so they have to cope with
        // losing it in flight.
        Run(0.2f);
        if (!targetStays)
            Destroy(_victim.SceneObject);
        Run(3.5f);

        Assert.Equal(targetStays ? 8 : 0, _hits.Count);
        // Stricter than checking that nothing plays: no particle component may be found at all.
        Assert.Empty(Scenes.FindComponents<ParticleSystem>());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void Grenade_lands_at_its_target_and_hits_one_victim(float height)
    {
        // The platform is 0.2 thick and centred 0.1 below height, so its top is exactly at height:
        // for 4, centre 3.9 and top 4.
        var platform = new SceneObject().AddComponent<BoxCollider>();
        platform.Transform.Position = new Vector3(0, height - 0.1f, 6.5f);
        platform.Size = new Vector3(3, 0.2f, 2);
        // This victim and the next stand 0.6 to either side of the target, equally near the blast,
        // yet only one hit may be raised.
        _victim.Transform.Position = new Vector3(0.6f, height + 0.5f, 6);
        Stand(new Vector3(-0.6f, height + 0.5f, 6));
        var grenade = Instantiate(Resources.Load<SceneObject>("Shots/Grenade")!, Vector3.UnitY, Quaternion.Identity)
            .GetComponent<Grenade>()!;
        (grenade.Owner, grenade.Target, grenade.Gravity) = (_shooter, new SceneObject().Transform, -18);
        grenade.Target.Position = new Vector3(0, height, 6);

        Run(2.5f);

        var blast = Assert.Single(_hits).PositionalEffectData.SourcePoint;
        Assert.InRange(Vector3.Distance(grenade.Target.Position, blast), 0, 0.7f);
        Assert.False(Alive(grenade));
        // The grenade's gravity is applied to the global setting and outlasts the grenade. Loading
        // a level brings back -9.81.
        Assert.Equal(-18, Physics.Gravity.Y);
        Scenes.Load("Levels/Test0");
        Run(0.1f);
        Assert.Equal(-9.81f, Physics.Gravity.Y);
    }

    [Fact]
    public void Projectile_main_flies_until_it_has_hit()
    {
        Resources.AddText(
            "Test/Projectile",
            """
            { "template": {
                "components": {
                    "ConfigurableBlackboard": {}, "RQMain": { "_blackboard": ".", "_running": "." },
                    "ProjectileManifest": { "_projectileData": { "DataSet": { "MoveSpeed": 4 } } },
                    "ProjectileStateMachine": { "_alive": "./Alive" }
                },
                "children": { "Alive": { "components": { "ProjectileAliveState": {} } } }
            } }
            """
        );
        var main = Instantiate(Resources.Load<SceneObject>("Test/Projectile")!).GetComponent<RQMain>()!;
        // The template does not ask to begin on start, so the test initializes and begins the main
        // itself, in that order.
        main.InitializeIfNot();
        main.BeginIfNot();

        Run(0.5f);
        main.GetDataSet<ProjectileDataSet>().Hit = true;
        Run(0.5f);

        // A speed of 4 for 0.5 seconds gives 2. Had the hit flag not stopped it, the second half
        // would have carried it to 4.
        Assert.Equal(2, main.Transform.Position.Z, 0.15f);
    }

    /// <summary>
    /// Makes a target that impacts and gravity cannot push, because its body is kinematic. Its own
    /// transform is stored under the spine key, so a lookup of that key finds a position.
    /// </summary>
    private static RQMain Stand(Vector3 position)
    {
        var main = Fighters.Create("Fighter");
        main.Transform.Position = position;
        (main.SceneObject.Tag, main.SceneObject.Layer) = ("Enemy", Layers.Named("Enemy"));
        main.GetComponent<Rigidbody>()!.IsKinematic = true;
        var spine = Resources.Load<TransformCVK>("Characters/Body/Spine")!;
        main.VariableBlackboard!.SetValueOrCreateNewAndSet(spine, main.Transform);
        return main;
    }

    /// <summary>
    /// Without a position the shot starts at the shooter. The yaw is in degrees, 0 facing the
    /// victim and 180 facing the wall. The named shot must carry a T, as the result is not checked
    /// for null.
    /// </summary>
    private T Launch<T>(string shot, Vector3? position = null, float yaw = 0)
        where T : Component =>
        DefaultPoolProvider
            .Retrieve(
                Resources.Load<SceneObject>("Shots/" + shot)!,
                position ?? _shooter.Transform.Position,
                MathUtil.Euler(0, yaw, 0)
            )!
            .GetComponent<T>()!;

    private ArrowMove ShootArrow()
    {
        var arrow = Launch<ArrowMove>("Arrow");
        (arrow.Owner, arrow.target) = (_shooter, _victim.Transform);
        return arrow;
    }
}
