using Drevno;

namespace Tests;

public sealed class ShooterKitTests : WorkshopTest
{
    [Fact]
    public void A_reused_bullet_hits_its_previous_shooter_and_passes_through_allies()
    {
        FillPools(bullets: 1);
        var (blue, ally, red) = (Turret("Ally", 0), Turret("Ally", 2), Turret("Enemy", 4));
        Run(0.3f);
        foreach (var (shooter, direction) in new[] { (blue, 1), (red, -1) })
        {
            var gun = shooter.GetComponent<BulletShooter>()!;
            Assert.True(gun.CanShoot());
            gun.ShootBullet(gun.Transform.Position, Vector3.UnitX * direction);
            Assert.False(gun.CanShoot());
            Run(0.6f);
            ally.SceneObject.SetActive(false);
        }
        Assert.Equal([9, 10, 9], new[] { blue, ally, red }.Select(health => health.CurrentHealth));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Splash_damage_ignores_teams_and_spares_the_direct_target(bool isTrigger)
    {
        var (target, near, far) = (Turret("Enemy", 0), Turret("Ally", 1.5f), Turret("Enemy", 9));
        foreach (var turret in new[] { target, near, far })
        {
            turret.SceneObject.Layer = 7;
            turret.SceneObject.AddComponent<Rigidbody>();
        }
        near.GetComponent<Collider>()!.IsTrigger = isTrigger;
        Frames(1);
        Part("Bullet", """ "Damager_Bullet": { "Damage": 5, "isExplosive": true, "range": 3, "force": 100 } """);
        Frames(3);
        Assert.Equal([5, 9, 10], new[] { target, near, far }.Select(health => health.CurrentHealth));
        Assert.True(near.GetComponent<Rigidbody>()!.Velocity.X > 0);
    }

    [Fact]
    public void Every_lethal_hit_reports_death_and_a_refill_keeps_the_flag()
    {
        var (health, deaths) = (Turret("Ally", 0), 0);
        var bar = health.Transform.Find("Bar/Fill")!;
        health.OnDeadAction += () => deaths++;
        Frames(1);
        health.TakeDamage(null, 4);
        Assert.Equal((0.6f, 0), (bar.LocalScale.X, deaths));
        health.TakeDamage(null, 6);
        health.TakeDamage(null, 1);
        Assert.Equal((0f, 2), (bar.LocalScale.X, deaths));
        health.ResetComponent();
        Assert.Equal((1f, true), (bar.LocalScale.X, health.IsDead));
    }

    [Theory]
    [InlineData(6, 1, 3)]
    [InlineData(-2, -4, 5)]
    public void Both_arcs_reach_the_target(float x, float y, float z)
    {
        var target = new Vector3(x, y, z);
        Assert.True(
            ProjectileHelper.ComputeDirectionToHitTargetWithSpeed(
                Vector3.Zero,
                target,
                -10,
                12,
                out var high,
                out var flat
            )
        );
        Assert.True(high.Y > flat.Y);
        foreach (var velocity in new[] { high * 12, flat * 12 })
        {
            var time = x / velocity.X;
            AssertNear(target, velocity * time - Vector3.UnitY * 5 * time * time);
        }
    }

    [Fact]
    public void Targets_above_or_out_of_range_return_finite_results()
    {
        ProjectileHelper.ComputeDirectionToHitTargetWithSpeed(Vector3.Zero, Vector3.UnitY, -10, 12, out _, out var up);
        AssertNear(Vector3.UnitY, up);
        Assert.False(
            ProjectileHelper.ComputeDirectionToHitTargetWithSpeed(
                Vector3.Zero,
                99 * Vector3.UnitX,
                -10,
                12,
                out _,
                out var best
            )
        );
        Assert.Equal(1, best.Length(), 0.001f);

        var motion = Make<ProjectileMotion>(""" "lineRenderer": "." """, """ "LineRenderer": {}, "Rigidbody": {}, """);
        Assert.Equal(
            Vector3.Zero,
            motion.LaunchToPositionWithDegree(motion.SceneObject, 45, Vector3.Zero, Vector3.UnitX, 10)
        );
        Assert.Equal(45, motion.CalcAngleOfElevation(Vector3.Zero, 99 * Vector3.UnitX, 10, 10));
        Assert.Equal(
            15,
            motion.CalcAngleOfElevation(Vector3.Zero, 5 * Vector3.UnitX, 10, 10, 0.1f, out var drops),
            0.01f
        );
        Assert.True(drops);
        motion.DrawProjectileLine(Vector3.Zero, new Vector3(0, 5.5f, 10), 10);
        AssertNear(new Vector3(0, 0.5f, 10), motion.GetComponent<LineRenderer>()!.GetPosition(10));
    }

    [Fact]
    public void A_ragdoll_switches_its_bodies_and_scales_their_masses()
    {
        var ragdoll = Make<RagdollController>(
            """ "rigidbodies": ["./A", "./B"], "setKinematicOnStart": true """,
            children: """ "A": { "from": "Galleries/Parts/Workshop/Shared/Marble" }, "B": { "from": "Galleries/Parts/Workshop/Shared/Marble", "components": { "Rigidbody": { "_mass": 3 } } } """
        );
        Frames(1);
        Assert.All(
            ragdoll.Rigidbodies,
            body => Assert.True(body.IsKinematic && !body.GetComponent<Collider>()!.Enabled)
        );
        ragdoll.ConvertToRagdoll(Vector3.UnitX);
        ragdoll.SetTotalMass(100);
        Assert.Equal([(25, 1), (75, 1)], ragdoll.Rigidbodies.Select(body => (body.Mass, body.Velocity.X)));
    }

    private static HealthHandler Turret(string team, float x) =>
        Part("Turret", $$""" "TeamComponent": { "Team": "{{team}}" } """, Vector3.UnitX * x)
            .GetComponent<HealthHandler>()!;

    [Theory]
    [InlineData("Ally", 10)]
    [InlineData("Enemy", 6)]
    public void A_damage_gate_hits_only_other_teams(string team, float remaining)
    {
        var health = Turret("Ally", 0);
        var gate = Trigger("Enter", $$""" "T_Damage": { "Team": "{{team}}", "Damage": 4 } """, Vector3.UnitX * 50);
        Frames(1);
        gate.GetComponent<TriggerController>()!.OnInteraction(health.GetComponent<Collider>()!);
        Assert.Equal(remaining, health.CurrentHealth);
    }
}
