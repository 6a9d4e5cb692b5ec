namespace Game;

/// <summary>Loads a list of remote values into a global blackboard.</summary>
public abstract class TamskRemoteDataContainerMono : Component
{
    protected const string LoadMessage = "VANT_TAMSKSUITE: LoadRemoteData running for Tamsk Suite";

    [Serialized]
    protected BlackboardKey _blackboardKey;

    protected IVariableBlackboard? Blackboard => GlobalBlackboardKeeper.Get(_blackboardKey);

    public abstract void LoadRemoteData();

    /// <summary>Whether the container loads a remote value of this name.</summary>
    public virtual bool Loads(string remoteName) => false;

    /// <summary>Runs at the end of every load.</summary>
    protected virtual void OnLoadRemoteData() { }
}
