namespace Vantor;

/// <summary>Raises events on enter and exit.</summary>
public sealed class DirezizCallbackState : DirezizActorState
{
    public event Action? onEnter;

    public event Action? onExit;

    protected override void OnEnter() => onEnter?.Invoke();

    protected override void OnExit() => onExit?.Invoke();
}
