/*
 * Adjusts the render settings to the measured frame rate at timed intervals. Each evaluation takes
 * the settings asset and scale range of the current rating, places the scale within that range by
 * frame rate, and may then move the rating one step. The rating and the frame rate are blackboard
 * variables that the debug options also edit, so both can change from outside between two
 * evaluations. While the enabling variable is false, neither timer advances and the settings stay
 * as they are.
 */
namespace Game;

/// <summary>
/// Neighbouring values must stay RatingStep apart, because a step is plain addition on the number:
/// 900 - 100 gives High.
/// </summary>
public enum RenderQualityRating
{
    /// <summary>
    /// Has to be set from outside, since the automatic step down stops at Medium.
    /// </summary>
    Low = 600,
    Medium = 700,
    High = 800,
    VeryHigh = 900,
    Maximum = 1000,
}

/// <summary>Moves the render quality one rating at a time toward a smooth frame rate.</summary>
public sealed class FPSAdaptiveQuality : MonoStateComponent
{
    /// <summary>Above this frame rate the rating rises.</summary>
    private const float SmoothFPS = 55;
    private const int RatingStep = 100;

    /// <summary>Used at the maximum rating.</summary>
    [Serialized]
    private RenderSettings _shadowResolution1024Asset;

    /// <summary>Used at the high and very high ratings.</summary>
    [Serialized]
    private RenderSettings _shadowResolution512Asset;

    /// <summary>Used at the medium rating.</summary>
    [Serialized]
    private RenderSettings _shadowResolution256Asset;

    [Serialized]
    private VarField<boolCVK, bool> _adaptiveQualityEnabled = new();

    /// <summary>A <see cref="RenderQualityRating"/>; any value but the upper four freezes the quality.</summary>
    [Serialized]
    private VarField<intCVK, int> _qualityRatingValue = new();

    /// <summary>Time between two evaluations.</summary>
    [Serialized]
    private Timer _interval = new();

    /// <summary>Extra wait after the rating has changed.</summary>
    [Serialized]
    private Timer _changedInterval = new();

    [Serialized]
    private VarField<floatCVK, float> _latestFPS = new();

    private readonly AdaptiveQualityDebuggerInstance _options = new();
    private bool _isChanged;

    private RenderQualityRating Rating => (RenderQualityRating)_qualityRatingValue.Value;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _adaptiveQualityEnabled.Get(VariableBlackboard);
        _options.Setup(_qualityRatingValue.Get(VariableBlackboard)!, _latestFPS.Get(VariableBlackboard)!);
        // A stored 0 is no rating and would match no branch in Tick, so the quality starts at the
        // top and works its way down.
        if (_qualityRatingValue.Value == 0)
            _qualityRatingValue.Value = (int)RenderQualityRating.Maximum;
        _interval.SetFinishedForward();
        this.OnUpdate(s => s.Tick());
        DebugConsole.AddOptionContainer(_options);
    }

    private void Tick()
    {
        // After a change this wait runs first while the normal interval stands still, so both
        // waits add up before the next evaluation. That gives the frame rate time to reflect the
        // new rating.
        if (!_adaptiveQualityEnabled.Value || (_isChanged && !_changedInterval.TickAndRestart()))
            return;
        _isChanged = false;
        if (!_interval.TickAndRestart())
            return;
        if (Rating == RenderQualityRating.Maximum)
            Evaluate(_shadowResolution1024Asset, slowFPS: 40, minScale: 0.75f, maxScale: 0.85f);
        else if (Rating == RenderQualityRating.VeryHigh)
            Evaluate(_shadowResolution512Asset, slowFPS: 35, minScale: 0.68f, maxScale: 0.75f);
        else if (Rating == RenderQualityRating.High)
            Evaluate(_shadowResolution512Asset, slowFPS: 30, minScale: 0.6f, maxScale: 0.68f);
        else if (Rating == RenderQualityRating.Medium)
            Evaluate(_shadowResolution256Asset, slowFPS: 30, minScale: 0.5f, maxScale: 0.6f);
    }

    /// <summary>
    /// The scale is minScale at slowFPS or less and maxScale at SmoothFPS or more, linear in
    /// between. At the maximum rating, 47.5 FPS gives (47.5 - 40) / (55 - 40) = 0.5 and so a scale
    /// of 0.8.
    /// </summary>
    private void Evaluate(RenderSettings settings, float slowFPS, float minScale, float maxScale)
    {
        var fps = _latestFPS.Value;
        RenderSettings.Active = settings;
        settings.RenderScale = float.Lerp(
            minScale,
            maxScale,
            Math.Clamp((fps - slowFPS) / (SmoothFPS - slowFPS), 0, 1)
        );
        // Frame rates from slowFPS to SmoothFPS leave the rating alone, which keeps it from
        // flipping back and forth. At Medium a slow frame rate lowers only the scale: 20 FPS gives
        // 0.5 and the rating stays at 700.
        if (fps < slowFPS && Rating > RenderQualityRating.Medium)
            Step(-RatingStep);
        else if (fps > SmoothFPS && Rating < RenderQualityRating.Maximum)
            Step(RatingStep);
    }

    /// <summary>
    /// The conditions in Evaluate keep the result between Medium and Maximum. The new rating's
    /// asset and scale are applied by the next evaluation, not here.
    /// </summary>
    private void Step(int step)
    {
        _qualityRatingValue.Value += step;
        _isChanged = true;
    }
}
