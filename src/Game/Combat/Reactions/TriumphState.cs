namespace Game;

/// <summary>Turns a character to the camera and plays an animation over all others, for the last seconds of a level.</summary>
public sealed class TriumphState : MonoStateComponent
{
    private const int ActionLayer = 2;

    [Serialized]
    private ClipsterPlayDataSetup _animation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var player = Main.GetDataSet<CharacterDataSet>().Clipster;
        _animation.CreatePlayDataInstance().PlayFromStart(ActionLayer, player, false);
        player.Layers[ActionLayer].Weight = 1;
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
