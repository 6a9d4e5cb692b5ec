namespace Game;

/// <summary>Finds the chosen abilities as soon as the application is prepared, so that content that lacks them shows at the start.</summary>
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
