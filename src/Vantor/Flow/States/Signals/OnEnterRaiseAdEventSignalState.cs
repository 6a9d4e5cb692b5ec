namespace Vantor;

/// <summary>Requests an ad, then finishes.</summary>
public sealed class OnEnterRaiseAdEventSignalState : MonoStateComponent
{
    [Serialized]
    private AdRequestSignalContainer _adRequest;

    [Serialized]
    private AdRequestArgs _args;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _adRequest.Raise(_args);
        FinishIfNot();
    }
}
