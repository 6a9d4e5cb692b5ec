/*
 * Wraps the hooks OnEnter and OnExit, and flips IsEntered only after each returns: it is still
 * false inside OnEnter and still true inside OnExit.
 */
namespace Game;

/// <summary>A state of <see cref="MyCharacter"/>.</summary>
public abstract class MyBaseState : Component
{
    public bool IsEntered { get; private set; }

    public abstract string StateName { get; }

    public void Enter(MyCharacter character)
    {
        OnEnter(character);
        IsEntered = true;
    }

    public void Exit()
    {
        OnExit();
        IsEntered = false;
    }

    protected abstract void OnEnter(MyCharacter character);

    protected abstract void OnExit();
}
