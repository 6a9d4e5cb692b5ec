/*
 * Keeps an actor's ground variables current while this state is active. Entry binds the variables,
 * prepares the cast handler and publishes a first result, then each update repeats the check and
 * also writes the ground normal.
 */
namespace Vantor;

/// <summary>Checks the ground every frame and writes the result to variables.</summary>
public sealed class GroundDetectionState : MonoStateComponent
{
    private const float FrameRadius = 0.35f;

    [Serialized]
    private RelationVariableField<boolCVK, bool> _isOnGround = new();

    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _moveTransform = new();

    [Serialized]
    private RelationVariableField<Vector3CVK, Vector3> _groundNormal = new();

    [Serialized]
    private VarField<GroundDetectionArgCVK, GroundDetectionArg> _detectionArg = new();

    /// <summary>Radius of the check on entry only; the later ones use a fixed radius.</summary>
    [Serialized]
    private VarField<floatCVK, float> _radius = new();

    [Serialized]
    private LayerMask _groundMask;

    [Serialized]
    private GroundCheckHandler _groundCheckHandler = new();

    /// <summary>Clears the on-ground flag on exit.</summary>
    [Serialized]
    private bool _exitMeansNotOnGround = true;

    public GroundDetectionArg LatestArg { get; private set; }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _moveTransform.Get(VariableBlackboard);
        _isOnGround.Get(VariableBlackboard);
        _groundNormal.Get(VariableBlackboard);
        _radius.Get(VariableBlackboard);
        _detectionArg.Get(VariableBlackboard);
        // Must come before Initialize, which keeps the first transform it gets: without it,
        // re-entry with another transform would go on checking the old one.
        _groundCheckHandler.Reset();
        _groundCheckHandler.Initialize(_moveTransform.Value);
        _detectionArg.Value = LatestArg = _groundCheckHandler.CheckGround(_groundMask, _radius.Value);
        // True only for near ground. With the handler's default distances, a hit 2 units away is
        // detected but is not under 0.5, so this is false.
        _isOnGround.Value = LatestArg.IsHittingGround;
        this.OnUpdate(s => s.Check());
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        // When this is off, the result of the last check stays in the variable after the state
        // ends.
        if (_exitMeansNotOnGround)
            _isOnGround.Value = false;
    }

    private void Check()
    {
        LatestArg = _groundCheckHandler.CheckGround(_groundMask, FrameRadius);
        _isOnGround.Value = LatestArg.IsHittingGround;
        // A missed sphere cast leaves the last hit in place, so in the air this repeats the normal
        // of the ground touched last.
        _groundNormal.Value = _groundCheckHandler.GroundHitInfo.Normal;
        _detectionArg.Value = LatestArg;
    }
}
