namespace Vantor;

/// <summary>Names a state; with nothing named it is an empty state. Owned by one object: to hand it on, <see cref="Copy"/> it.</summary>
public class StateField
{
    /// <summary>Never missing: what can't be found is an empty state.</summary>
    public IActorState State => throw new NotImplementedException();

    /// <summary>Initializes the state when it wants that and hasn't been.</summary>
    public void InitializeIfNeedsInitialize(IScriptableObjectPool? soPool) => throw new NotImplementedException();

    public StateField Copy() => throw new NotImplementedException();
}
