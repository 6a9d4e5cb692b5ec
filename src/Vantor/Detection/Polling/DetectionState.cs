namespace Vantor;

/// <summary>What a <see cref="DetectionState{T}"/> keeps for each main that it tracks.</summary>
public interface IDetectionStateArg
{
    /// <summary>From 0 to 1.</summary>
    float DetectionPercentage { get; set; }

    /// <summary>The main is inside the detector. Set on every enter but the first, and cleared on exit.</summary>
    bool IsBeingKnown { get; set; }
}

/// <summary>
/// Detects mains gradually: a subclass raises and lowers each one's percentage, and a main is dropped at 0 or when it
/// stops. Tracked mains are kept when the state exits.
/// </summary>
public abstract class DetectionState<T> : MonoStateComponent
    where T : IDetectionStateArg, new()
{
    [Serialized]
    private VarField<ListColliderCVK, List<Collider>> _selfOwnedColliderToIgnore = new();

    [Serialized]
    private VarField<DetectionComponentCVK, DetectionComponent> _detectionComponent = new();

    /// <summary>Output: the percentage of each tracked main.</summary>
    [Serialized]
    private VarField<MainToFloatDictionaryCVK, MainToFloatDictionary> _relatedKnowProcessDictionary = new();

    /// <summary>Output: how many states track each main. Several states may share it.</summary>
    [Serialized]
    private VarField<MainToIntDictionaryCVK, MainToIntDictionary> _processDictionary = new();

    private readonly Dictionary<IMainBehaviour, T> _knowingDictionary = [];
    private readonly List<IMainBehaviour> _currentMains = [];
    private readonly List<IMainBehaviour> _snapshot = [];
    private readonly Action<IMainBehaviour> _forget;
    private MainToFloatDictionary _percentages;
    private MainToIntDictionary _trackerCounts;

    protected DetectionState() => _forget = Forget;

    /// <summary>Null before the first entry.</summary>
    protected MainToFloatDictionary? Percentages => _percentages;

    protected virtual float UpdateDetectionPercentage(IMainBehaviour main, T args) => 0;

    /// <summary>Returns whether to track a newly detected main.</summary>
    protected virtual bool EvaluateMainAndCreateInitialArgs(IMainBehaviour main, out T createdArgs)
    {
        createdArgs = new T();
        return true;
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _detectionComponent.Get(VariableBlackboard);
        _processDictionary.Get(VariableBlackboard);
        _relatedKnowProcessDictionary.Get(VariableBlackboard);
        _selfOwnedColliderToIgnore.Get(VariableBlackboard);
        _percentages = _relatedKnowProcessDictionary.Value ??= _percentages ?? [];
        _trackerCounts = _processDictionary.Value ??= _trackerCounts ?? [];

        var detector = _detectionComponent.Value;
        detector.IgnoredSceneObjects.Clear();
        foreach (var collider in _selfOwnedColliderToIgnore.Value ?? [])
            detector.IgnoredSceneObjects.Add(collider.SceneObject);
        detector.BeginIfNot();
        this.SubscribeMasters(detector, (s, args) => s.OnMasterEnter(args), (s, args) => s.SetKnown(args, false));
        this.OnUpdate(s => s.UpdatePercentages());
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _detectionComponent.Value.StopIfNot();
    }

    private void OnMasterEnter(DetectionArgs args)
    {
        if (args.OtherMain is not { } main || SetKnown(args, true))
            return;
        if (!EvaluateMainAndCreateInitialArgs(main, out var record))
            return;
        _knowingDictionary[main] = record;
        _currentMains.Add(main);
        _percentages[main] = 0;
        _trackerCounts[main] = _trackerCounts.GetValueOrDefault(main) + 1;
        main.onMainStop += _forget;
    }

    /// <summary>Returns false for a main that is not tracked.</summary>
    private bool SetKnown(DetectionArgs args, bool isKnown)
    {
        if (args.OtherMain is not { } main || !_knowingDictionary.TryGetValue(main, out var record))
            return false;
        record.IsBeingKnown = isKnown;
        _knowingDictionary[main] = record;
        return true;
    }

    /// <summary>The subclass may stop mains during the pass, which modifies the tracked set.</summary>
    private void UpdatePercentages()
    {
        _snapshot.Clear();
        _snapshot.AddRange(_currentMains);
        foreach (var main in _snapshot)
        {
            if (!_knowingDictionary.TryGetValue(main, out var record))
                continue;
            var percentage = Math.Clamp(UpdateDetectionPercentage(main, record), 0, 1);
            if (!_knowingDictionary.TryGetValue(main, out record))
                continue;
            _percentages[main] = record.DetectionPercentage = percentage;
            _knowingDictionary[main] = record;
            if (percentage == 0)
                Forget(main);
        }
    }

    private void Forget(IMainBehaviour main)
    {
        if (!_knowingDictionary.Remove(main))
            return;
        _percentages.Remove(main);
        _currentMains.Remove(main);
        if (_trackerCounts.Remove(main, out var count) && count > 1)
            _trackerCounts[main] = count - 1;
        main.onMainStop -= _forget;
    }
}
