namespace Game;

/// <summary>Takes an effect from the pool at a moment; the effect ends by itself.</summary>
public sealed class MomentActionSpawnState : BaseOrdynMomentActionState
{
    [Serialized]
    private SceneObject _effect;

    [Serialized]
    private Transform _pose;

    protected override void OnMomentAction() => GOPool!.Retrieve(_effect, _pose.Position, _pose.Rotation);
}
