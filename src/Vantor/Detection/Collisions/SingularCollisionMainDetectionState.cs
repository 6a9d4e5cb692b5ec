namespace Vantor;

/// <summary>Relays the contacts of one detector, optionally only once per main within a few frames.</summary>
public sealed class SingularCollisionMainDetectionState : BaseCollisionMainDetectionState
{
    [Serialized]
    private VarField<CollisionDetectorCVK, CollisionDetector> _collisionDetector = new();

    /// <summary>Resolved but not applied: this state reports mains regardless of their tags.</summary>
    [Serialized]
    private VarField<ListHashSetstringCVK, ListHashSet<string>> _allowedKeys = new(VariableFieldOptions.Direct);

    /// <summary>Suppresses repeated events of a main within one window.</summary>
    [Serialized]
    private bool _allowSingleMainByFrame;

    /// <summary>A window lasts one frame more than this.</summary>
    [Serialized]
    private int _frameCount = 3;

    private readonly HashSet<IMainBehaviour> _enterDetectedMains = [];
    private readonly HashSet<IMainBehaviour> _exitDetectedMains = [];
    private int _currentFrameCount;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _collisionDetector.Get(VariableBlackboard);
        _allowedKeys.Get(VariableBlackboard);
        _currentFrameCount = 0;
        this.SubscribeCollisions(_collisionDetector.Value, (s, args) => s.OnEnter(args), (s, args) => s.OnExit(args));
        this.OnLateUpdate(s => s.AdvanceWindow());
    }

    private void OnEnter(CollisionEventArgs args)
    {
        if (IsReported(args, _enterDetectedMains))
            RaiseUniqueEnter(args);
    }

    private void OnExit(CollisionEventArgs args)
    {
        if (IsReported(args, _exitDetectedMains))
            RaiseUniqueExit(args);
    }

    private bool IsReported(CollisionEventArgs args, HashSet<IMainBehaviour> window) =>
        args.CollidedMain is { } main && (!_allowSingleMainByFrame || window.Add(main));

    private void AdvanceWindow()
    {
        if (!_allowSingleMainByFrame || ++_currentFrameCount <= _frameCount)
            return;
        _currentFrameCount = 0;
        _enterDetectedMains.Clear();
        _exitDetectedMains.Clear();
    }
}
