namespace Game;

/// <summary>Sets the state-driven camera's Grounded parameter; other states clear it.</summary>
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
