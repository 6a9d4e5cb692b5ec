/*
 * Exercises single abilities, disables and projectiles, mostly in a duel where the entry number
 * decides what the user wields. Tests of an ability start the duel, run to a known point of its
 * use, and then read tags, damage, health or the objects left in the scene. Tests of a disable,
 * emitter, grenade or water ball skip the duel and place their object in the scene themselves.
 * Times are counted from the start of the duel or the throw, so a change to an ability's timing
 * calls for new Run values here.
 */
using Game;

namespace Tests;

public sealed class SpecialAbilityTests : DuelTest
{
    /// <summary>
    /// Entry numbers for StartDuel. Tests also use Freeze + 1 and Explode + 1, so those neighbors
    /// must stay variants of the same ability.
    /// </summary>
    private const int Laser = 18;
    private const int Freeze = 20;
    private const int Spike = 24;
    private const int Tentacle = 26;
    private const int Explode = 30;

    private OrdynDisableReceiverDataSet Receiver => Target.GetDataSet<OrdynDisableReceiverDataSet>();

    [Fact]
    public void Laser_staggers_at_once_and_its_beams_end_with_it()
    {
        StartDuel(Laser);
        Run(0.2f);
        Assert.True(Target.ContainsTag("Staggered"));
        // At 0.2 seconds the stagger and both beams are there but no damage yet. At 0.5 the beams
        // must be gone.
        Assert.Equal((2, 0), (Scenes.FindComponents<Beam>().Count, DamageDealt));
        Run(0.3f);
        Assert.Empty(Scenes.FindComponents<Beam>());
    }

    [Fact]
    public void Cancelled_freeze_frees_its_target()
    {
        StartDuel(Freeze);
        // Late enough for the target to be frozen but before any damage, so the cancel must leave
        // it free and unhurt.
        Run(0.52f);
        Assert.True(Target.ContainsTag("Frozen"));
        Slot.RequestCancelCurrentAbility();
        Run(1);
        Assert.Equal((false, 0), (Receiver.IsDisabled, DamageDealt));
    }

    [Fact]
    public void Freeze_leaves_a_higher_priority_disable_alone()
    {
        StartDuel(Freeze + 1);
        // The chained assignment stores the loaded prefab itself in the local, not a value read
        // back from the receiver, so the later comparison notices a replacement.
        var higher = Receiver.ActiveDisablePrefab = Resources.Load<SceneObject>("Disables/LevelEnd");
        RunUntil(() => !Slot.IsBusyUsingAbility);
        Assert.Same(higher, Receiver.ActiveDisablePrefab);

        Runtime.Reset();
        StartDuel(Freeze);
        // In this second case the stronger disable arrives 0.2 seconds into the ability, instead
        // of being there from the beginning.
        Run(0.2f);
        higher = Receiver.ActiveDisablePrefab = Resources.Load<SceneObject>("Disables/LevelEnd");
        RunUntil(() => !Slot.IsBusyUsingAbility);
        Assert.Same(higher, Receiver.ActiveDisablePrefab);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Disable_ends_when_its_victim_has_or_gains_a_cancelling_tag(bool isTaggedBefore)
    {
        Begin(Person("Guard", 0, 30));
        Resources.AddText(
            "Test/Stun",
            """
            { "template": { "from": "Disables/Stun", "children": { "Running": { "components": {
                "RQCancelDisableIfUserHasTag": { "_enderTags": ["Characters/Tags/KeepsAbility"] }
            } } } } }
            """
        );
        var guard = Find("Guard");
        var receiver = guard.GetDataSet<OrdynDisableReceiverDataSet>();
        guard.ModifyFlagTag("KeepsAbility", isTaggedBefore);
        guard.OfferDisable(Resources.Load<SceneObject>("Test/Stun"));
        // Holds in both cases: even a victim that already has the tag accepts the disable at first
        // and loses it only as time runs.
        Assert.True(receiver.IsDisabled);

        Run(0.2f);
        Assert.Equal(!isTaggedBefore, receiver.IsDisabled);
        // Changes nothing for a victim tagged beforehand; for the other it is the gain that must
        // end the disable within 0.1 seconds.
        guard.ModifyFlagTag("KeepsAbility", true);
        Run(0.1f);
        Assert.False(receiver.IsDisabled || guard.ContainsTag("Stunned"));
    }

    [Fact]
    public void Spike_emitter_without_an_interval_lays_its_row_at_once()
    {
        Begin();
        var emitter = Mind.GOPool!.Retrieve(
                Resources.Load<SceneObject>("Shots/Spikes/Row")!,
                new Vector3(8, 0, 0),
                Quaternion.Identity
            )!
            .GetComponent<SpikeBehaviour>()!;
        Run(0.1f);
        (emitter.TimeSpawn, emitter.Number, emitter.Frequency) = (0, 4, 2);

        emitter.Begin();

        // Number 4 and Frequency 2 give three fissures, at 0, 2 and 4, not four. No time runs
        // after Begin, so the whole row has to come from that call.
        Assert.Equal(
            [0, 2, 4],
            Scenes.FindComponents<SpikeFissure>().Select(fissure => fissure.Transform.Position.Z).Order()
        );
        Assert.False(emitter.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Waiting_grenade_launches_at_a_target_assigned_late()
    {
        Begin();
        var grenade = Instantiate(
                Resources.Load<SceneObject>("Shots/Flask")!,
                new Vector3(8, 3, 0),
                Quaternion.Identity
            )
            .GetComponent<Grenade>()!;
        grenade.StartRoutine(grenade.LaunchCo());
        Run(0.15f);
        // The launch routine is already running, but without a target the grenade must not move
        // sideways.
        Assert.Equal(0, grenade.rb.Velocity.X);

        grenade.Target = Mind.MovementTransform;
        Run(0.15f);
        // The grenade waits at X = 8, so a negative speed means that it flies toward the mind.
        Assert.True(grenade.rb.Velocity.X < -1);
    }

    [Fact]
    public void Lethal_freeze_shatters()
    {
        StartDuel(Freeze);
        // One point of health makes the freeze's own damage lethal, and the body must then be
        // hidden.
        Health(Target).Current = 1;
        RunUntil(() => IsDead(Target));
        Assert.False(Target.GetDataSet<CharacterDataSet>().CharacterInstance!.ActiveInHierarchy);
    }

    [Fact]
    public void Spikes_run_toward_the_target_spare_their_owner_and_vanish()
    {
        StartDuel(Spike);
        Run(1.5f);
        var row = Scenes.FindComponents<SpikeFissure>();
        Assert.Equal(9, row.Count);
        // The point 8 units from the user toward the target; the nearest fissure must lie within 1
        // unit of it.
        var end = Position(User) + MathUtil.Normalized(Position(Target) - Position(User)) * 8;
        Assert.InRange(row.Min(fissure => Vector3.Distance(fissure.Transform.Position, end)), 0, 1);
        // The hit may push the target onto the next fissure.
        Assert.Contains(DamageDealt, new float[] { 48, 96 });
        Assert.Equal(FullHealth, Health(User).Current);
        // By 3.5 seconds both the fissures and their emitter must be out of the scene.
        Run(2);
        Assert.Empty(Scenes.FindComponents<SpikeFissure>());
        Assert.Empty(Scenes.FindComponents<SpikeBehaviour>());
    }

    /// <summary>
    /// Cancels at two different points of the use; half a second later each head target must be
    /// back at its first position.
    /// </summary>
    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.6f)]
    public void Tentacles_are_back_at_rest_after_a_cancel(float seconds)
    {
        StartDuel(Tentacle);
        Run(seconds);
        Slot.RequestCancelCurrentAbility();
        Run(0.5f);
        var worn = User.GetDataSet<TentacleAbilityUserDataSet>();
        Assert.Equal(0, Vector3.Distance(worn.LeftHeadTarget!.Position, worn.LeftTentacleFirstPos!.Position), 0.001);
        Assert.Equal(0, Vector3.Distance(worn.RightHeadTarget!.Position, worn.RightTentacleFirstPos!.Position), 0.001);
    }

    [Theory]
    [InlineData(Explode, 105)]
    [InlineData(Explode + 1, 35)]
    public void Explosion_hits_once_and_ends_its_user(int entry, float damage)
    {
        StartDuel(entry);
        // Read before the blast, to show below that the mind loses its host but no health of its
        // own.
        var mindHealth = Health(Mind).Current;
        RunUntil(() => IsDead(User), 1);
        Run(0.1f);
        Assert.Equal(damage, DamageDealt);
        if (entry == Explode)
            Assert.Equal((null, mindHealth), (Player.HostMain, Health(Mind).Current));
    }

    /// <summary>
    /// From a height of 3, distance 0 is a vertical drop. Distance 5 slopes about 31 degrees to the
    /// ground along a straight line, and the spill adds a second effect.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(5, true)]
    public void Water_ball_spills_only_at_a_shallow_impact_angle(float distance, bool spills)
    {
        var ball = Instantiate(
            Resources.Load<SceneObject>("Effects/Water/Ball")!,
            new Vector3(0, 3, 0),
            Quaternion.Identity
        );
        Clock.Frames(1);
        // Set again because the ball may have moved during its first frame, and the throw should
        // start from a known height.
        ball.Transform.Position = new Vector3(0, 3, 0);
        ball.GetComponent<WaterBall>()!.Throw(new Vector3(distance, 0, 0));
        Run(0.35f);
        var effects = Scenes.FindComponents<PooledParticle>();
        Assert.Equal(spills ? 2 : 1, effects.Count);
        Assert.All(effects, effect => Assert.Equal(new Vector3(distance, 0, 0), effect.Transform.Position));
        Run(0.6f);
        Assert.False(Alive(ball));
    }
}
