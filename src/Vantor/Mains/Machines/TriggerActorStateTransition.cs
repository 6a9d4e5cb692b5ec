namespace Vantor;

/// <summary>Holds once after it was primed.</summary>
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
