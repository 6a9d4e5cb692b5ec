/*
 * Checks how a particle system emits, stops, restarts and reports its end. The constructor sets up
 * one system with 50 particles per second, a lifetime of 0.5 seconds and a duration of 1 second,
 * and counts its `Stopped` events in `_stopped`. It is already playing when a test begins, so the
 * burst tests stop and clear it first, which adds one to that count.
 */
namespace Tests;

public sealed class ParticleTests : EngineTest
{
    private readonly ParticleSystem _particles;
    private int _stopped;

    public ParticleTests()
    {
        _particles = new SceneObject("Sparks").AddComponent<ParticleSystem>();
        (_particles.Rate, _particles.Lifetime, _particles.Duration) = (50, 0.5f, 1);
        _particles.Stopped += _ => _stopped++;
    }

    [Fact]
    public void Looping_system_keeps_rate_times_lifetime_particles_alive()
    {
        Run(3);
        // 50 per second times 0.5 seconds is 25 alive, with a margin of two. Three durations have
        // passed without `Stopped`, because the system loops.
        Assert.InRange(_particles.Count, 23, 27);
        Assert.Equal((true, 0), (_particles.IsPlaying, _stopped));
    }

    [Fact]
    public void Stopped_is_raised_once_when_the_last_particle_dies_and_playback_can_restart()
    {
        _particles.Loops = false;
        Run(1.2f);
        // Emission ended at 1 second, but particles born just before that live until about 1.5, so
        // the system still counts as playing at 1.2 and has stopped by 1.7.
        Assert.Equal((false, true, 0), (_particles.IsEmitting, _particles.IsPlaying, _stopped));
        Run(0.5f);
        Assert.Equal((false, 0, 1), (_particles.IsPlaying, _particles.Count, _stopped));
        _particles.Play();
        Run(0.2f);
        // Clearing removes the particles at once and raises `Stopped` inside the call, with no
        // further frame needed.
        _particles.Stop(clear: true);
        Assert.Equal((false, 0, 2), (_particles.IsPlaying, _particles.Count, _stopped));
    }

    /// <summary>A pool starts its effects before their user has positioned them.</summary>
    [Fact]
    public void Burst_waits_for_the_end_of_the_frame_in_which_it_is_played()
    {
        _particles.Stop(clear: true);
        Authored.With(_particles, "_burst", 20);
        _particles.Play();
        _particles.Transform.Position = new Vector3(50, 0, 0);
        Clock.Frames(1);
        // The burst gives 20, and the normal rate may add one particle in the same frame. Their
        // centre lies near the new position, so they were born after the move.
        Assert.InRange(_particles.Count, 20, 21);
        Assert.InRange(Vector3.Distance(_particles.Bounds.Center, _particles.Transform.Position), 0, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Burst_appears_even_if_it_is_stopped_in_the_same_frame_unless_it_is_cleared(bool clear)
    {
        _particles.Stop(clear: true);
        Authored.With(_particles, "_burst", 20);
        _particles.Play();
        _particles.Stop(clear: clear);
        Clock.Frames(1);
        Assert.Equal((clear ? 0 : 20, !clear), (_particles.Count, _particles.IsPlaying));
        Run(1);
        // The first stop is the one at the top of the test. The second comes from the clearing
        // stop, or from the burst dying after its 0.5 seconds.
        Assert.Equal((0, false, 2), (_particles.Count, _particles.IsPlaying, _stopped));
    }

    [Fact]
    public void Stopped_handler_can_detach_its_system_from_the_tree_being_stopped()
    {
        var children = Enumerable
            .Range(0, 3)
            .Select(_ => new SceneObject("Spark", _particles.Transform).AddComponent<ParticleSystem>())
            .ToArray();
        // Each handler changes the parent's list of children while the parent is still stopping
        // them, so a child could be skipped if that list were walked directly.
        foreach (var child in children)
            child.Stopped += static system => system.Transform.SetParent(null);
        _particles.Stop(clear: true);
        Assert.All(children, static child => Assert.False(child.IsPlaying || child.Transform.Parent is not null));
    }

    [Fact]
    public void Particles_freeze_while_the_game_is_paused()
    {
        Run(0.3f);
        // About 15 particles exist after 0.3 seconds. If time went on, the count would climb
        // towards 25, so an equal count shows that the system is frozen.
        var before = _particles.Count;
        Time.Scale = 0;
        Run(2);
        Assert.Equal(before, _particles.Count);
    }
}
