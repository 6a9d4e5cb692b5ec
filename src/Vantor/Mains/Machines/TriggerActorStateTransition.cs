namespace Vantor;

/// <summary>A condition that is true once each time it is primed.</summary>
public class TriggerActorStateTransition : ActorStateTransition
{
    private bool _isPrimed;

    public void PrimeTrigger() => _isPrimed = true;

    public void CancelTrigger() => _isPrimed = false;

    protected override bool OnEvaluate(IMainBehaviour actor)
    {
        var primed = _isPrimed;
        _isPrimed = false;
        return primed;
    }
}
