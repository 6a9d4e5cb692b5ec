/*
 * Tests how animation data sets play clips and mixers on a player, how a move animation scales its
 * speed, and how a layer handles slow motion. The figures are spawned from inline templates, and
 * their main is initialized before its data sets are looked up.
 */
namespace Tests;

public sealed class AnimationDataSetTests : EngineTest
{
    [Fact]
    public void Replay_uses_the_twin_while_the_first_state_is_visible_and_ends_once()
    {
        var figure = InlineTemplate.Spawn(
            """
            "from": "Characters/Humanoid",
            "components": { "RQMain": {}, "OrdynAnimationListManifest": { "_attributeList": [
                { "DataSet": { "_transition": { "_clip": "Characters/Motions/Stab" } } }
            ] } }
            """
        );
        var (main, player) = (figure.GetComponent<IMainBehaviour>()!, figure.GetComponent<AnimationPlayer>()!);
        main.InitializeIfNot();
        var animation = main.GetDataSet<IOrdynAnimation>();
        var ends = 0;
        animation.onEnd += _ => ends++;

        animation.PlayOnClipster(0, player);
        var normal = animation.PlayingState;
        Clock.Run(0.5f, 0.02f);
        // Half a second in, the first state is still visible, so the replay gets a second state.
        // Just one end is counted for the two plays, and the third play below returns to the first
        // state.
        animation.PlayOnClipster(0, player);
        Assert.NotSame(normal, animation.PlayingState);
        Clock.Run(1, 0.02f);
        Assert.Equal(1, ends);

        animation.PlayOnClipster(0, player);
        Assert.Same(normal, animation.PlayingState);
    }

    /// <summary>
    /// The speed is body over root, held between 1 and 2: 3 / 2 gives 1.5, 1 / 2 is raised to 1 and
    /// 9 / 2 is cut to 2. A root speed of zero gives 1.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 1.5f)]
    [InlineData(1, 2, 1)]
    [InlineData(9, 2, 2)]
    [InlineData(3, 0, 1)]
    public void Move_animation_speeds_up_once_the_body_outruns_its_root_motion(float body, float root, float speed) =>
        Assert.Equal(speed, new OrdynAnimatedMoveDataSet().SpeedMultiplier(body, root));

    [Fact]
    public void Mixer_parameter_reaches_the_playing_state_through_its_interface()
    {
        var figure = InlineTemplate.Spawn(
            """
            "components": { "Animator": {}, "RQMain": {}, "OrdynMixer2DAnimationListManifest": { "_attributeList": [
                { "DataSet": { "_transition": { "_clips": [{ "_clip": "Characters/Motions/Walk" }] } } }
            ] } }
            """
        );
        var (main, player) = (figure.GetComponent<IMainBehaviour>()!, figure.GetComponent<AnimationPlayer>()!);
        main.InitializeIfNot();
        main.GetDataSet<IOrdynAnimation>().PlayOnClipster(0, player);

        main.GetDataSet<IOrdynParameterAnimation<Vector2>>().Parameter = Vector2.UnitX;

        Assert.Equal(Vector2.UnitX, Assert.IsType<Vector2MixerState>(player.Layers[0].Current).Parameter);
    }

    [Fact]
    public void Slow_motion_lasts_from_its_latest_request_and_then_restores_the_speed()
    {
        var figure = InlineTemplate.Spawn(""" "components": { "Animator": {}, "ClipsterLayer": {} } """);
        var (layer, player) = (figure.GetComponent<ClipsterLayer>()!, figure.GetComponent<AnimationPlayer>()!);
        // Each request is checked 0.4 seconds after it is made. The multiplier -1 ends up as speed
        // 0. The last request lasts 0.3 seconds and is over by its check, and the speed is back at
        // 1 although the first request alone would have run for 2 seconds.
        foreach (var (duration, multiplier, speed) in new[] { (2, -1, 0), (0.5f, 0.25f, 0.25f), (0.3f, 0.5f, 1) })
        {
            layer.ApplySlowMo(duration, multiplier);
            Clock.Run(0.4f);
            Assert.Equal(speed, player.Speed);
        }
    }
}
