namespace Game;

/// <summary>Creates an effect at a moment; the effect must destroy itself.</summary>
public sealed class MomentActionSpawnState : BaseOrdynMomentActionState
{
    [Serialized]
    private SceneObject _effect;

    /// <summary>The effect's position and rotation.</summary>
    [Serialized]
    private Transform _pose;

    protected override void OnMomentAction() => Instantiate(_effect, _pose.Position, _pose.Rotation);
}
