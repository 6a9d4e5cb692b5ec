/*
 * The base class turns the body and applies its velocity; this state adds the animation. Entry
 * chooses the play data and starts it on the character's Clipster, then the updates pull its float
 * parameter toward the body's speed.
 */
namespace Game;

/// <summary>Moves the body on the ground and blends its locomotion animation by speed.</summary>
public sealed class AgentGroundedState : RQMovementHandlingState
{
    /// <summary>
    /// Share of the speed gap closed per second: a 0.02 s frame closes 0.2 of it, so 0 moves to 1
    /// when the speed is 5.
    /// </summary>
    private const float MixRate = 10;

    [Serialized]
    private bool _overrideAnimation;

    /// <summary>Played in place of the character's own walk.</summary>
    [Serialized]
    private ClipsterPlayDataSetup? _overrideSetup;

    [Serialized]
    private VantDataSetGetter<CharacterDataSet> _characterDataSet = new();

    [Serialized]
    private VantDataSetGetter<GroundedMoveDataSet> _groundedMoveDataSet = new();

    /// <summary>
    /// Created once at initialization and reused on later entries.
    /// </summary>
    private ClipsterPlayData? _overridePlayData;
    private ClipsterPlayData? _currentPlayData;

    /// <summary>The speed that the locomotion mixer is blended to.</summary>
    public float AnimParameter
    {
        // Without play data this reads 0 and the setter does nothing, so OnUpdate needs no null
        // check.
        get => _currentPlayData?.FloatParameter ?? 0;
        set => _currentPlayData?.FloatParameter = value;
    }

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        base.OnInitialize(pool);
        if (_overrideAnimation)
            _overridePlayData = _overrideSetup?.CreatePlayDataInstance();
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var character = _characterDataSet.GetDataSet(Main);
        var groundedMove = _groundedMoveDataSet.GetDataSet(Main);
        // An override without a setup gives null and does not fall back to the character's own
        // walk; the body then still moves, but no animation is started here.
        _currentPlayData = _overrideAnimation ? _overridePlayData : groundedMove.GroundedMovementAnimPlay;
        if (_currentPlayData is null)
            return;
        _currentPlayData.PlayOnClipster(character.Clipster);
        character.HandleAnimPlayPivotOffsets(_currentPlayData);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _characterDataSet.Data.SetPreviousPivotOffsets();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Uses the actual velocity, not the desired one, so a blocked body blends toward 0.
        // Vertical speed counts too: 3 along the ground and 4 down give 5.
        AnimParameter = MathUtil.Lerp(AnimParameter, Rigidbody.Velocity.Length(), Time.Delta * MixRate);
    }
}
