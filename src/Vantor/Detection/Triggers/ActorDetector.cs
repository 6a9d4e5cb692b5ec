/*
 * Turns the enter and exit events of the trigger list into events per actor, with DetectedActors
 * as the shared record of who is inside. Enabling prepares the filters, takes in the objects
 * already detected and then subscribes; disabling undoes the subscriptions. An actor is added or
 * removed only if every filter agrees.
 */
namespace Vantor;

/// <summary>Reports the actors behind the objects of a <see cref="TriggerDetectorList"/> that pass its filters.</summary>
public sealed class ActorDetector : Component
{
    /// <summary>The filters are prepared with this actor's blackboard.</summary>
    [Serialized]
    private Actor _actor;

    [Serialized]
    private TriggerDetectorList _triggerDetector;

    [Serialized]
    private List<ActorEnterExitEvaluator> _filters = [];

    public event Action<IActor>? onActorEnter;
    public event Action<IActor>? onActorExit;

    /// <summary>Each actor with the object through which it entered.</summary>
    public Dictionary<IActor, SceneObject> DetectedActors { get; } = [];

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        foreach (var filter in _filters)
            filter.PrepareBlackboardUsage(_actor.VariableBlackboard);
        // Loops over a copy, so handlers of onActorEnter may change the detected objects
        // meanwhile.
        foreach (var detected in _triggerDetector.DetectedObjects.ToArray())
            OnUniqueEnter(detected);
        _triggerDetector.onUniqueEnter += OnUniqueEnter;
        _triggerDetector.onUniqueExit += OnUniqueExit;
        _triggerDetector.onStop += OnDetectorStop;
    }

    protected override void WhenDisabled()
    {
        // Clears without raising onActorExit, as does a stop of the trigger list, so listeners
        // must drop their own references in these cases.
        DetectedActors.Clear();
        _triggerDetector.onUniqueEnter -= OnUniqueEnter;
        _triggerDetector.onUniqueExit -= OnUniqueExit;
        _triggerDetector.onStop -= OnDetectorStop;
        base.WhenDisabled();
    }

    private void OnDetectorStop() => DetectedActors.Clear();

    private void OnUniqueEnter(SceneObject detected)
    {
        if (detected.GetActor() is not { } actor || DetectedActors.ContainsKey(actor))
            return;
        var info = new EnterExitDetectedActorInfo(actor, detected.GetComponent<TagContainer>(), detected);
        // One refusal is enough. The actor is not tested again until another enter event or the
        // next enabling.
        foreach (var filter in _filters)
            if (!filter.EvaluateEnter(info))
                return;
        DetectedActors.Add(actor, detected);
        onActorEnter?.Invoke(actor);
    }

    private void OnUniqueExit(SceneObject detected)
    {
        if (detected.GetActor() is not { } actor || !DetectedActors.ContainsKey(actor))
            return;
        var info = new EnterExitDetectedActorInfo(actor, detected.GetComponent<TagContainer>(), detected);
        // A refused exit leaves the actor in DetectedActors, so a later enter event for it is
        // ignored.
        foreach (var filter in _filters)
            if (!filter.EvaluateExit(info))
                return;
        DetectedActors.Remove(actor);
        onActorExit?.Invoke(actor);
    }
}
