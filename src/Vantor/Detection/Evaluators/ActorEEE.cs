/*
 * Finds the actor of a detected object and lets a list of actor filters decide on its enter and
 * exit. Accepted records are grouped by actor in a dictionary variable, which
 * PrepareBlackboardUsage must resolve first; without it the filters still decide, but nothing is
 * recorded.
 */
namespace Vantor;

/// <summary>Accepts objects whose actor passes all filters, and records those actors in a variable.</summary>
public sealed class ActorEEE : EnterExitEvaluator
{
    [Serialized]
    private DetectedActorDictionaryCVK? _detectedActorsCVK;

    [Serialized]
    private List<ActorEnterExitEvaluator> _actorFilters = [];

    private IVariable<DetectedActorDictionary>? _detectedActors;

    /// <summary>Null while there is no variable to record in.</summary>
    private DetectedActorDictionary? Recorded => _detectedActors is null ? null : _detectedActors.Value ??= [];

    public override void PrepareBlackboardUsage(IVariableBlackboard detectorBB) =>
        _detectedActors =
            _detectedActorsCVK is not null && _detectedActorsCVK.TryGet(detectorBB, out var variable) ? variable : null;

    public override bool EvaluateEnter(EnterExitDetectedInfo info)
    {
        if (ActorInfo(info) is not { } record)
            return false;
        // Stops at the first refusal, so later filters are not asked, and nothing is recorded
        // unless all pass.
        foreach (var filter in _actorFilters)
            if (!filter.EvaluateEnter(record))
                return false;
        // An actor's list is created with its first record. Two detected objects of one actor give
        // one key with two records.
        if (Recorded is { } actors)
            (actors.GetValueOrDefault(record.Actor) ?? (actors[record.Actor] = [])).Add(record);
        return true;
    }

    public override bool EvaluateExit(EnterExitDetectedInfo info)
    {
        if (ActorInfo(info) is not { } record)
            return false;
        var passes = true;
        // Does not stop at a refusal: each filter is told of the exit.
        foreach (var filter in _actorFilters)
            passes &= filter.EvaluateExit(record);
        if (passes && Recorded?.GetValueOrDefault(record.Actor) is { } records)
        {
            // ActorInfo builds a new record each time, so removal relies on it being equal to the
            // one added on enter.
            records.Remove(record);
            // Keeps the actor as a key until its last record is gone: with two objects detected,
            // the first exit leaves it in place.
            if (records.Count == 0)
                Recorded.Remove(record.Actor);
        }
        return passes;
    }

    /// <summary>
    /// Empties only the recorded actors; the filters are not called.
    /// </summary>
    public override void ClearAll() => Recorded?.Clear();

    private static EnterExitDetectedActorInfo? ActorInfo(EnterExitDetectedInfo info) =>
        info.Detected.GetActor() is { } actor ? new(actor, info.DetectedTagContainer, info.Detected) : null;
}
