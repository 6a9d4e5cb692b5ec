namespace Vantor;

/// <summary>A state of a <see cref="StateMachine{T}"/>. The constructor registers it with the machine.</summary>
public abstract class State<T>
{
    protected State(StateMachine<T> machine, string name)
    {
        Machine = machine;
        Name = name;
        machine.RegisterState(this);
    }

    public StateMachine<T> Machine { get; }

    public string Name { get; }

    public virtual void OnInitializeStateMachine() { }

    public virtual void OnStartStateMachine() { }

    public virtual void OnEnter() { }

    public virtual void OnUpdate() { }

    public virtual void OnExit() { }
}
