using Drevno;

namespace Tests;

public sealed class DrevnoHelperTests : WorkshopTest
{
    [Fact]
    public void Searches_and_vector_flags_keep_their_legacy_quirks()
    {
        int[] items = [1, 2, 3];
        Assert.Equal((3, -1), (items.FindIndex(item => item > 5), items.IndexOf(item => item > 5)));
        Assert.Equal((false, true), (items.Some(item => item == 2), items.Some(item => item > 5)));
        Assert.Equal(new Vector3(2), Vector3.One.WithRandom(2, 2, xyz: false));
        Assert.Equal(new Vector3(1, 2, 1), Vector3.One.WithRandom(2, 2, y: false));
        Assert.Equal(new Vector3(2, -2, 1), new Vector3(5, -5, 1).GetClamped(2, 2));
        Assert.Equal(new Vector3(-2, 0, 3), new Vector3(-4, 0, 9).GetSignedPower(0.5f));
        Assert.Equal(5, new Vector3(3, 9, 4).ToDistance(Vector3.Zero, V3AxisCombination.XZ));
        Assert.Equal(-90, new SceneObject().Transform.CalculateSignedAngleTowards(-Vector3.UnitX), 0.01f);
        Assert.Equal(float.NegativeInfinity, 1f.ReMap(2, 2, 0, 1));
        ExpectError("infinity warning");
    }

    [Fact]
    public void Curve_analysis_agrees_with_a_parabola()
    {
        var parabola = new AnimationCurve(new CurveKey(0, 0), new CurveKey(1, 1, 2, 2));
        Assert.Equal(2, parabola.AreaUnderCurve(2, 3), 0.0001f);
        Assert.Equal(1 / 3f, parabola.Integrate(0, 1, 100), 0.0001f);
        var slopes = parabola.Derivative(50, 0.2f);
        Assert.Equal(2, slopes.Keys.Count);
        Assert.Equal(1, slopes.Evaluate(0.5f), 0.1f);
    }

    [Fact]
    public void Data_assets_load_their_maps_and_tables()
    {
        Resources.AddText(
            "Data",
            """
            { "assets": {
                "Map": { "type": "IntIntDictionaryData", "SerializedData": [[3, 10], [1, 20], [3, 30]] },
                "Board": { "type": "LeaderboardData", "SerializedData": [[5, 0, 40], [7, 0, 60], [7, 0, 99]] },
                "Mission": { "type": "MissionData", "SceneName": "Galleries/Engine" },
                "Missions": { "type": "MissionDictionaryData", "SerializedData": { "1": "Data/Mission" } }
            } }
            """
        );
        var map = Resources.Load<IntIntDictionaryData>("Data/Map")!.Data!;
        map.Sort();
        Assert.Equal([20, 30], map.Values);
        Assert.Equal(
            [100, 1, 60],
            new[] { 2, 6, 7 }.Select(Resources.Load<LeaderboardData>("Data/Board")!.Data!.GetGradation)
        );
        ExpectError("level 7 twice");
        Assert.Equal(["Galleries/Engine"], Resources.Load<MissionDictionaryData>("Data/Missions")!.GetSceneNames());
        Assert.Equal("\U0001F600\uFFFD", new Emoji(0x1F600, 0xD800).ToString());
    }

    [Fact]
    public void A_second_singleton_destroys_its_object_and_a_destroyed_one_can_be_replaced()
    {
        var (first, second) = (Make<CollectorManager>(), Make<CollectorManager>());
        Frames(1);
        Assert.Equal((first, false), (CollectorManager.Instance, Alive(second.SceneObject)));
        DestroyNow(first);
        Assert.Same(Make<CollectorManager>(), CollectorManager.Instance);
    }

    [Fact]
    public void A_copied_rigidbody_has_the_same_settings_and_a_physics_body_of_its_own()
    {
        var source = new SceneObject("source").AddComponent<Rigidbody>();
        source.SceneObject.AddComponent<SphereCollider>();
        (source.Mass, source.UseGravity, source.Velocity) = (7, false, new Vector3(0, 0, 2));
        Run(0.1f);
        var copy = new SceneObject("copy").AddComponent(source)!;
        copy.SceneObject.AddComponent<SphereCollider>();
        copy.Position = new Vector3(5, 0, 0);
        Assert.Equal((7, false), (copy.Mass, copy.UseGravity));

        Run(0.5f);
        Assert.Equal(5, copy.Position.X, 0.01f);
        DestroyNow(copy.SceneObject);
        Run(0.4f);
        Assert.Equal(2, source.Position.Z, 0.05f);
    }

    [Fact]
    public void A_clip_restarts_only_on_request_and_not_twice_in_a_tenth_of_a_second()
    {
        var audio = Make<AudioManager>(""" "Clips": [{ "Name": "Ring", "AudioClip": "Sounds/Things/PhoneRing" }] """);
        var source = audio.GetComponent<AudioSource>()!;
        audio.PlayClip("Ring", true);
        Assert.False(source.IsPlaying);
        audio.PlayClip("Ring");
        Run(0.2f);
        audio.PlayClip("Ring", false);
        Assert.True(source.Time > 0.1f);
        audio.PlayClip("Ring", true);
        Assert.Equal(0, source.Time);
    }
}
