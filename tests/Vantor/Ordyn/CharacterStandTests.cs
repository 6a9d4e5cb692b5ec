/*
 * Plays prepared stands and checks what their characters and objects do over time. A test opens a
 * stand, finds objects in it by name, advances the clock and compares poses, counts or parameters,
 * so each check depends on how much time has run before it.
 */
namespace Tests;

public sealed class CharacterStandTests : StandTest
{
    [Fact]
    public void Streamable_enters_the_state_of_each_range_as_the_streamer_nears_and_exits_them_behind_it()
    {
        Open("Streaming");
        var plant = Find<OrdynMain>("PlantE");
        var shown = new List<int>();
        for (var step = 0; step < 200; step++)
        {
            var parts = plant.GetComponentsInChildren<Block>().Length - 1;
            Assert.Equal(parts > 2, plant.ContainsTag("InCloseRange"));
            // Only changes are recorded, so the final list shows the order of the stages however
            // many frames each lasts, and a skipped stage would show up.
            if (shown.Count == 0 || shown[^1] != parts)
                shown.Add(parts);
            Clock.Frames(1);
        }
        Assert.Equal([0, 1, 2, 3, 2, 1, 0], shown);
    }

    [Fact]
    public void Move_mixer_gets_the_velocity_as_seen_from_the_character()
    {
        Open("Footwork");
        var mixer = (Vector2MixerState)Find<Animator>("Body").Layers[0].Current!;
        // It faces -Z, and walks along +X and then along -Z.
        Assert.Equal(0, Vector2.Distance(new(-1.6f, 0), mixer.Parameter), 0.05);
        Run(2);
        Assert.Equal(0, Vector2.Distance(new(0, 1.6f), mixer.Parameter), 0.05);
    }

    [Fact]
    public void Solvers_reach_their_moving_targets_until_they_are_faded_out()
    {
        Open("InverseKinematics");
        var (climber, orb) = (Find<HumanoidBodyTransform>("Climber"), Find<Block>("Orb").Transform);
        var (handle, step) = (Find<Block>("Handle").Transform, Find<BoxCollider>("Step"));
        var (gun, tail) = (Find<AimIK>("Shooter"), Find<Tail>("Tentacle"));
        tail.Amount = 0;
        for (var i = 0; i < 8; i++)
        {
            Run(0.5f);
            foreach (var aimed in new[] { gun.AimTransform!, Find<AimIK>("Watcher").AimTransform! })
                Assert.InRange(MathUtil.Angle(aimed.Forward, orb.Position - aimed.Position), 0, 2);
            Assert.InRange(Vector3.Distance(climber.LeftHand!.Position, handle.Position), 0, 0.1f);
            // The right foot stands on the step and the left one beside it, so their heights
            // differ by the top of the step.
            Assert.Equal(step.Bounds.Max.Y, climber.RightFoot!.Position.Y - climber.LeftFoot!.Position.Y, 0.05);
            Assert.InRange(Vector3.Distance(tail.Transform.Find("10")!.Position, tail.Target!.Position), 0, 0.01f);
        }
        // The loop has run 8 times 0.5, so this brings the time to 5.26, inside the fade of the
        // weight. Another 0.5 must see it finished, with both feet level again.
        Run(1.26f);
        Assert.InRange(gun.Weight, 0.2f, 0.8f);
        Run(0.5f);
        Assert.Equal(0, gun.Weight);
        Assert.Equal(climber.LeftFoot!.Position.Y, climber.RightFoot!.Position.Y, 0.02);
    }

    [Fact]
    public void Pooled_effect_bursts_where_it_is_placed()
    {
        Open("Streaming");
        var position = new Vector3(50, 0, 0);
        var effect = DefaultPoolProvider
            .GetGOPool()!
            .Retrieve(Resources.Load<SceneObject>("Effects/Hit")!, position, Quaternion.Identity)!;
        Clock.Frames(1);
        var particles = effect.GetComponent<ParticleSystem>()!;
        // The count comes first because the center of the bounds means nothing without particles.
        Assert.NotEqual(0, particles.Count);
        Assert.InRange(Vector3.Distance(particles.Bounds.Center, position), 0, 1);
    }
}
