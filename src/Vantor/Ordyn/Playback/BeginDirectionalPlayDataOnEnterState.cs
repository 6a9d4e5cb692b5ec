/*
 * On enter, resolves its variables, starts the play data through the layer player, and then writes
 * the direction's X and Z into the mixer that is now current. Begin has to run before Steer,
 * because Steer looks up whatever state the layer player is playing. A later call of Play restarts
 * the animation and steers it again.
 */
namespace Vantor;

/// <summary>Plays an animation that is blended by a direction, such as being hit from one side.</summary>
public sealed class BeginDirectionalPlayDataOnEnterState : PlayDataState
{
    /// <summary>Convert the direction to the facing transform's local space.</summary>
    [Serialized]
    private bool _relativeToFacingDefiner;

    [Serialized]
    private VarField<Vector3CVK, Vector3> _direction = new();

    [Serialized]
    private VarField<TransformCVK, Transform> _facingDefiner = new();

    [Serialized]
    private VarField<ClipsterLayerPlayerStateCVK, ClipsterLayerPlayerState> _clipsterPlayerState = new();

    [Serialized]
    private VarField<ClipsterPlayDataCVK, ClipsterPlayData> _playData = new();

    [Serialized]
    private bool _resetNormalizedTimeAtStart;

    protected override ClipsterLayerPlayerState PlayerState => _clipsterPlayerState.Value;

    protected override ClipsterPlayData PlayData => _playData.Value;

    /// <summary>Uses the direction without converting it to local space.</summary>
    public override void Play()
    {
        base.Play();
        if (IsRunning)
            Steer(_direction.Value);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _direction.Get(VariableBlackboard);
        _clipsterPlayerState.Get(VariableBlackboard);
        _playData.Get(VariableBlackboard);
        _facingDefiner.Get(VariableBlackboard);
        // Rewinds the state left by an earlier play before Begin starts playback; with no prime
        // state yet, there is nothing to rewind.
        if (_resetNormalizedTimeAtStart && PlayData.PrimeState is { } latest)
            latest.NormalizedTime = 0;
        Begin(useSwap: true);
        var direction = _direction.Value;
        // If the facing transform isn't alive, the direction is used unconverted.
        if (_relativeToFacingDefiner && Alive(_facingDefiner.Value))
            direction = _facingDefiner.Value.InverseTransformDirection(direction);
        Steer(direction);
        Log.Info($"DIRECTION = X={direction.X},Y={direction.Z}");
    }

    private void Steer(Vector3 direction)
    {
        // With any other kind of state, or none, the direction has no effect. Height is dropped:
        // (0.5, 2, -1) gives the parameter (0.5, -1).
        if (PlayerState.CurrentPrimeState is MixerState<Vector2> mixer)
            mixer.Parameter = new(direction.X, direction.Z);
    }
}
