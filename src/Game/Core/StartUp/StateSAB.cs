namespace Game;

/// <summary>Enters a state when the application is prepared.</summary>
public sealed class StateSAB : DirezizApplicationBehaviour
{
    [Serialized]
    private MonoStateComponent _monoState;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _monoState.CheckoutEnter(null);
    }
}
