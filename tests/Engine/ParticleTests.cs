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
    public void A_looping_system_keeps_as_many_parts_as_its_rate_and_lifetime_allow()
    {
        Run(3);
        Assert.InRange(_particles.Count, 23, 27);
        Assert.Equal((true, 0), (_particles.IsPlaying, _stopped));
    }

    [Fact]
    public void The_end_is_told_once_when_the_last_part_has_vanished_and_playing_again_is_possible()
    {
        _particles.Loops = false;
        Run(1.2f);
        Assert.Equal((false, true, 0), (_particles.IsEmitting, _particles.IsPlaying, _stopped));
        Run(0.5f);
        Assert.Equal((false, 0, 1), (_particles.IsPlaying, _particles.Count, _stopped));
        _particles.Play();
        Run(0.2f);
        _particles.Stop(clear: true);
        Assert.Equal((false, 0, 2), (_particles.IsPlaying, _particles.Count, _stopped));
    }

    [Fact]
    public void Parts_stand_still_with_the_game()
    {
        Run(0.3f);
        var before = _particles.Count;
        Time.Scale = 0;
        Run(2);
        Assert.Equal(before, _particles.Count);
    }
}
