namespace Game;

/// <summary>Turns a character to the camera and plays an animation over all others, for the last seconds of a level.</summary>
public sealed class TriumphState : WeightedLayerState
{
    [Serialized]
    private ClipsterPlayDataSetup _animation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var player = Main.GetDataSet<CharacterDataSet>().Clipster;
        var playData = _animation.CreatePlayDataInstance();
        playData.PlayFromStart(_layer, player, false);
        DriveWeight(player, playData.PrimeState!);
        this.OnUpdate(s => s.FaceCamera());
    }

    private void FaceCamera()
    {
        if (Camera.Main is { } camera)
            Main.GetDataSet<OrdynMovementDataSet>().DesiredLookRotation = MathUtil.LookRotation(
                -camera.Transform.Forward with
                {
                    Y = 0,
                }
            );
    }
}
