namespace Vantor;

public abstract class LightState<TUID>(TUID uniqueID)
{
    public TUID UniqueID { get; } = uniqueID;

    public virtual void OnMachineStart() { }

    public virtual void OnMachineStop() { }

    public virtual void OnEnter() { }

    public virtual void OnUpdate() { }

    public virtual void OnExit() { }

    /// <summary>Returns the ID of the next state, or the machine's stay ID.</summary>
    public abstract TUID EvaluateTransition();
}

public abstract class LightState<TUID, TOwner>(TUID uniqueID, TOwner owner) : LightState<TUID>(uniqueID)
{
    public TOwner Owner { get; } = owner;
}
