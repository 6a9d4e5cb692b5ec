/*
 * Drops animated characters as ragdolls and checks that they fall, come to rest and can be pushed
 * or deactivated again. Spawn supplies a character's Ragdoll and Animator; Push hands the skeleton
 * to the simulation, which ends by itself once IsSimulating turns false. Bone positions read
 * through the Animator show where the character really is.
 */
namespace Tests;

public sealed class RagdollTests : PhysicsTest
{
    [Theory]
    [InlineData("Guard", "Idle", 1, 4)]
    [InlineData("Guard", "Celebrate", 1, 0)]
    [InlineData("Archer", "Run", 1, 40)]
    [InlineData("Sniper", "SniperAim", 1, 4)]
    [InlineData("Boss", "GroundStrike", 1.7f, 4)]
    public void Ragdoll_lands_intact_on_a_thin_floor_and_leaves_the_simulation(
        string character,
        string clip,
        float scale,
        float push
    )
    {
        // The center at -0.05 and the thickness of 0.1 put the top at 0 and the underside at -0.1,
        // the lowest height a body may reach below.
        Solid<BoxCollider>("floor", new Vector3(0, -0.05f, 0)).Size = new Vector3(200, 0.1f, 200);
        var (ragdoll, animator) = Spawn(character);
        ragdoll.Transform.LocalScale = new Vector3(scale);
        animator.Play(Resources.Load<AnimationClip>("Characters/Motions/" + clip)!);
        // Lets the clip pose the skeleton first, so the ragdoll starts from the middle of a
        // motion.
        Clock.Run(0.4f);
        var (hips, head) = (animator.GetBone(HumanBones.Hips)!, animator.GetBone(HumanBones.Head)!);
        var bodies = ragdoll.GetComponentsInChildren<Rigidbody>();
        Assert.DoesNotContain(bodies, body => body.Enabled);

        animator.Enabled = false;
        ragdoll.Push(new Vector3(0, -push / 4, push));
        // Stops early once the ragdoll rests; if 300 frames are not enough, the assertion after
        // the loop fails.
        for (var step = 0; step < 300 && ragdoll.IsSimulating; step++)
        {
            Clock.Frames(1);
            foreach (var body in bodies)
            {
                Assert.InRange(body.Position.Y, -0.1f, 2.6f * scale);
                // A body far from the hips would mean that the joints have come apart. The limits
                // grow with the character's scale.
                Assert.InRange(Vector3.Distance(body.Position, hips.Position), 0, 1.1f * scale);
            }
        }

        Assert.False(ragdoll.IsSimulating);
        Assert.InRange(head.Position.Y, 0, 0.75f * scale);
        // A push of 0 still starts the simulation but gives no direction to travel in, so that
        // case is exempt.
        Assert.True(push == 0 || hips.Position.Z > 0.3f, $"The hips lie at {hips.Position}.");
        Assert.DoesNotContain(bodies, body => body.Enabled);
    }

    [Fact]
    public void Push_wakes_a_resting_ragdoll_and_deactivating_restores_its_rest_pose()
    {
        Ground();
        var (ragdoll, animator) = Spawn("Guard");
        var hips = animator.GetBone(HumanBones.Hips)!;
        // Taken before the first push, as this is the pose that Deactivate has to bring back.
        var standing = hips.Position;
        ragdoll.Push(Vector3.UnitZ);
        Clock.Run(6);
        Assert.False(ragdoll.IsSimulating);

        ragdoll.Push(Vector3.UnitY * 8);
        Clock.Run(0.4f);
        Assert.True(hips.Position.Y > 2);

        ragdoll.Deactivate();
        Clock.Run(0.2f);
        Near(standing, hips.Position);
    }

    [Fact]
    public void Push_just_before_the_time_limit_does_not_leave_the_ragdoll_frozen_in_the_air()
    {
        Ground();
        var (ragdoll, animator) = Spawn("Guard");
        // The repeated small pushes keep the simulation going for 33 * 0.29 = 9.57 seconds, so the
        // strong one comes late in it. The hips must still get back down near the floor.
        for (var i = 0; i < 33; i++)
        {
            ragdoll.Push(Vector3.UnitY);
            Clock.Run(0.29f);
        }

        ragdoll.Push(Vector3.UnitY * 8);
        Clock.Run(4);

        Assert.InRange(animator.GetBone(HumanBones.Hips)!.Position.Y, 0, 0.5f);
    }

    /// <summary>
    /// The expectation is negated because AreLayersIgnored answers the opposite question.
    /// </summary>
    [Theory]
    [InlineData("Player", "Player", false)]
    [InlineData("Player", "Enemy", true)]
    [InlineData("Sensor", "Default", false)]
    [InlineData("Enemy", "Sensor", true)]
    [InlineData("Enemy", "Ragdoll", false)]
    public void Content_decides_which_layers_collide(string a, string b, bool collide) =>
        Assert.Equal(collide, !Physics.AreLayersIgnored(Layers.Named(a), Layers.Named(b)));

    private static (Ragdoll, Animator) Spawn(string name)
    {
        var character = Instantiate(Resources.Load<SceneObject>("Characters/" + name)!);
        return (character.GetComponent<Ragdoll>()!, character.GetComponent<Animator>()!);
    }
}
