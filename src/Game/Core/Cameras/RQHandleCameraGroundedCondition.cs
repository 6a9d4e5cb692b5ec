namespace Game;

/// <summary>Tells the cameras that the player stands on the ground. Others take it back.</summary>
public sealed class RQHandleCameraGroundedCondition : MonoStateComponent
{
    private Animator? _animator;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (!Alive(_animator))
            _animator = Scenes.FindComponent<StateDrivenCamera>()?.Animator;
        _animator?.SetBool("Grounded", true);
    }
}
