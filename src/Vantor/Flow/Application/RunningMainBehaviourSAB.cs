namespace Vantor;

/// <summary>Runs a main from the moment the application is prepared.</summary>
public sealed class RunningMainBehaviourSAB : DirezizApplicationBehaviour
{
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
