/*
 * Checks moving and sounding props on the Props stand. The constructor runs before each test: it
 * opens the stand, waits a second and requests the start, so the times in the tests count from
 * that request.
 */
using Game;

namespace Tests;

public sealed class PropStandTests : StandTest
{
    public PropStandTests()
    {
        Open("Props");
        Run(1);
        GameRun.Raise("GameMode/RequestStart");
    }

    [Fact]
    public void Machine_spins_and_cross_fades_into_its_loop_until_play_ends()
    {
        var (opening, hum, drum) = (Find<AudioSource>("Opening"), Find<AudioSource>("Hum"), Find<Block>("Drum"));
        Run(0.5f);
        Assert.True(opening.IsPlaying);
        // Half a second in, the hum is still on its way to its final volume of 0.2.
        Assert.InRange(hum.Volume, 0.03f, 0.17f);
        var yaw = drum.Transform.EulerAngles.Y;

        Run(2);
        Assert.Equal((false, true, 0.2f), (opening.IsPlaying, hum.IsPlaying, hum.Volume));
        // Half a turn in 2 s fits 90 degrees a second. As the right side is wrapped to 0-360, the
        // first yaw has to be below 180.
        Assert.Equal(yaw + 180, MathUtil.Repeat(drum.Transform.EulerAngles.Y, 360), 3f);

        GameRun.Raise("LevelLoop/Lost");
        Run(3);
        Assert.False(hum.IsPlaying);
    }

    [Fact]
    public void Delivery_lands_with_its_sounds_and_places_its_templates_in_rotation()
    {
        var placer = Find<PlaceObjectsOnTransforms>("Delivery").Transform;
        IEnumerable<string> Placed() =>
            new[] { "Left", "Middle", "Right" }
                .SelectMany(name => placer.Find(name)!.Children.ToArray())
                .Select(child => child.Name);
        var played = new HashSet<string>();
        // Sampled in each frame so that short sounds are not missed; trimming the digits merges
        // numbered variants of a clip.
        for (var frame = 0; frame < 100; frame++, Clock.Frames(1))
            played.UnionWith(Sounds.Voices.Select(voice => voice.Clip.Name.TrimEnd('1', '2')));

        Assert.Superset(new HashSet<string> { "GrenadeThrow", "CanDrop", "Move" }, played);
        Assert.Equal(0.6f, placer.Find("Parcel")!.Position.Y, 0.001f);
        // Two templates fill three places, so the third starts over with the cube.
        Assert.Equal(["Cube(Clone)", "Flag(Clone)", "Cube(Clone)"], Placed());
        Run(1.5f);
        Assert.Empty(Placed());
    }
}
