namespace Vantor;

/// <summary>Can lead away from whatever state a light machine is in.</summary>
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
