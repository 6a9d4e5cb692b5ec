namespace Vantor;

/// <summary>Embedded in an attack state: sweeps a detection along a transform every frame while the attack runs.</summary>
public sealed class FrameDetectionWorker
{
    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _detectionPoint = new();

    [Serialized]
    private FrameDetectionFactory _frameDetectionFactory;

    private readonly DetectionRunner _detectionRunner = new();
    private readonly UpdateListener _updateListener = new();
    private IFrameHitDetection _frameHitDetection;

    /// <summary>Raised once per owner root and sweep.</summary>
    public event Action<DetectionEventArg>? onHit;

    public bool IsRunning => _detectionRunner.IsRunning;

    /// <summary>Call once, before the first sweep.</summary>
    public void OnFirstEnable()
    {
        _frameHitDetection = _frameDetectionFactory.Create();
        _frameHitDetection.Initialize();
        _frameHitDetection.onUniqueMainHit += OnMainHit;
        _updateListener.onInvoked = AttackUpdate;
    }

    /// <summary>Starts a sweep and queries its first pose at once.</summary>
    public void EnterIfNot(IUpdateBehaviour updateBehaviour, IVariableBlackboard? variableBlackboard, IActor? actor)
    {
        if (IsRunning)
            return;
        _detectionPoint.Get(variableBlackboard);
        _frameHitDetection.UpdateParameters(variableBlackboard, actor);
        _detectionRunner.TryStart(_frameHitDetection, _detectionPoint.Value.Position);
        _updateListener.RegisterTry(updateBehaviour);
        AttackUpdate();
    }

    public void ExitIfNot()
    {
        _updateListener.UnregisterTry();
        _detectionRunner.TryStop();
    }

    /// <summary>A handler may end the sweep while the current query still has results.</summary>
    private void OnMainHit(DetectionEventArg hit)
    {
        if (IsRunning)
            onHit?.Invoke(hit);
    }

    private void AttackUpdate() =>
        _detectionRunner.TryUpdate(_detectionPoint.Value.Position, _detectionPoint.Value.Rotation);
}
