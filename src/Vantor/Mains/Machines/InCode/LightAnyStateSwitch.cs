/*
 * Declares switches that a LightStateMachine asks in list order on each update, whatever its
 * current state, until one returns a non-stay ID.
 */
namespace Vantor;

/// <summary>An any-state transition of a <see cref="LightStateMachine{TUID}"/>.</summary>
public abstract class LightAnyStateSwitch<TUID>
{
    public virtual void OnMachineStart() { }

    public virtual void OnMachineStop() { }

    public abstract TUID EvaluateTransition();
}

public abstract class LightAnyStateSwitch<TUID, TOwner>(TOwner owner) : LightAnyStateSwitch<TUID>
{
    public TOwner Owner { get; } = owner;
}
