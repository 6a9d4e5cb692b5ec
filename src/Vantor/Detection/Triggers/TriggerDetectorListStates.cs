/*
 * Ties a TriggerDetectorList found through the blackboard to an actor's states: one state starts
 * it on entry, the other stops it on exit.
 */
namespace Vantor;

public sealed class StartTriggerDetectorListOnEnterState : MonoStateComponent
{
    [Serialized]
    private TriggerDetectorListCVK _detectorListCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var list = _detectorListCVK.Get(VariableBlackboard!)?.Value;
        // Must come before BeginIfNot: initializing disables a handled collider, and beginning
        // enables it.
        list?.InitializeIfNot();
        list?.BeginIfNot();
    }
}

public sealed class StopTriggerDetectorListOnExitState : MonoStateComponent
{
    [Serialized]
    private TriggerDetectorListCVK _detectorListCVK;

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _detectorListCVK.Get(VariableBlackboard!)?.Value?.StopIfNot();
    }
}
