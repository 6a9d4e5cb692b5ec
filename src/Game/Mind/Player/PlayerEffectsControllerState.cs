namespace Game;

/// <summary>Keeps the player's effects on whichever body the player controls, starting from the first enter.</summary>
public sealed class PlayerEffectsControllerState : PlayerState
{
    private bool _isSubscribed;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (!_isSubscribed)
            Player.onMainHostChanged += MoveEffects;
        _isSubscribed = true;
    }

    private void MoveEffects(IMainBehaviour mind, IMainBehaviour? oldHost, IMainBehaviour? host)
    {
        if (!Alive(Player.PlayerEffectsObject))
            return;
        var effects = Player.PlayerEffectsObject.Transform;
        effects.SetParent((host ?? mind).MovementTransform);
        (effects.LocalPosition, effects.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}
