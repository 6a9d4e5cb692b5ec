namespace Vantor;

/// <summary>Begins a main once the application is prepared.</summary>
public sealed class RunningMainBehaviourSAB : DirezizApplicationBehaviour
{
    /// <summary>Allows <see cref="_mainBehaviour"/> to be unset.</summary>
    [Serialized]
    private bool _canBeNull;

    [Serialized]
    private MainBehaviour? _mainBehaviour;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        if (_canBeNull && !Alive(_mainBehaviour))
            return;
        _mainBehaviour!.InitializeIfNot();
        _mainBehaviour.BeginIfNot();
    }

    protected override void OnValidDestroy()
    {
        if (!_canBeNull || Alive(_mainBehaviour))
            _mainBehaviour!.StopIfNot();
        base.OnValidDestroy();
    }
}
