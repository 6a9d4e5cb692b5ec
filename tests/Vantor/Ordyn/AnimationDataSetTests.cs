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
        animation.PlayOnClipster(0, player);
        Assert.NotSame(normal, animation.PlayingState);
        Clock.Run(1, 0.02f);
        Assert.Equal(1, ends);

        animation.PlayOnClipster(0, player);
        Assert.Same(normal, animation.PlayingState);
    }

    [Theory]
    [InlineData(3, 2, 1.5f)]
    [InlineData(1, 2, 1)]
    [InlineData(9, 2, 2)]
    [InlineData(3, 0, 1)]
    public void Move_animation_speeds_up_once_the_body_outruns_its_root_motion(float body, float root, float speed) =>
        Assert.Equal(speed, new OrdynAnimatedMoveDataSet().SpeedMultiplier(body, root));
}
