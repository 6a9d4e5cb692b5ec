namespace Vantor;

/// <summary>Tells when it is entered and left.</summary>
public sealed class DirezizCallbackState : DirezizActorState
{
    public event Action? onEnter;

    public event Action? onExit;

    protected override void OnEnter() => onEnter?.Invoke();

    protected override void OnExit() => onExit?.Invoke();
}
