namespace Game;

/// <summary>Runs a state from the application's preparation on.</summary>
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
