namespace Game;

/// <summary>
/// Enables the adaptive quality only on machines that need it, because even its best rating renders below the window's
/// resolution. A rating that is below the maximum, saved or set in the console, enables it at once.
/// </summary>
public sealed class SlowMachineDetectionState : MonoStateComponent
{
    /// <summary>Frame rate below which the machine counts as slow; 0 leaves the adaptive quality off.</summary>
    [Serialized]
    private VarField<floatCVK, float> _slowFPS = new();

    /// <summary>How long the frame rate must stay that low.</summary>
    [Serialized]
    private Timer _patience = new();

    [Serialized]
    private VarField<floatCVK, float> _latestFPS = new();

    [Serialized]
    private VarField<intCVK, int> _qualityRatingValue = new();

    [Serialized]
    private VarField<boolCVK, bool> _adaptiveQualityEnabled = new();

    /// <summary>Set when the remote values have been loaded. Until then the limit may still change to 0.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _hasRemoteValues = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _slowFPS.Get(VariableBlackboard);
        _latestFPS.Get(VariableBlackboard);
        _qualityRatingValue.Get(VariableBlackboard);
        _adaptiveQualityEnabled.Get(VariableBlackboard);
        _hasRemoteValues.Get(VariableBlackboard);
        this.OnUpdate(s => s.Tick());
    }

    private void Tick()
    {
        if (_adaptiveQualityEnabled.Value || !_hasRemoteValues.Value || _latestFPS.Value == 0 || _slowFPS.Value <= 0)
            return;
        if (_latestFPS.Value < _slowFPS.Value)
            _patience.Tick(1);
        else
            _patience.Reset();
        _adaptiveQualityEnabled.Value =
            _patience.IsFinished || _qualityRatingValue.Value < (int)RenderQualityRating.Maximum;
    }
}
