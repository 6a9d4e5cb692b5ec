namespace Game;

/// <summary>Resolves the chosen abilities at application prepare, so that missing content is reported at startup.</summary>
public sealed class PlayerChoicesHandlingSAB : DirezizApplicationBehaviour
{
    [Serialized]
    private VarField<ListstringCVK, List<string>> _abilities = new();

    [Serialized]
    private BlackboardKey _key;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _abilities.Get(null);
        GlobalBlackboardKeeper.Get(_key);
    }
}
