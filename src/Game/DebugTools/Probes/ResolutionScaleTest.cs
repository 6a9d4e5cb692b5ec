/*
 * Writes a clamped render scale along three paths that all end in Apply: the slider's change
 * event, a timer in FrameTick that writes the slider's value again, and the step methods. A scale
 * set by a step method therefore lasts only until the slider moves or the timer next fires.
 */
namespace Game;

/// <summary>Drives the render scale from a slider.</summary>
public sealed class ResolutionScaleTest : Component, IFrameTick
{
    [Serialized]
    private Slider Slider;

    /// <summary>Seconds after which the slider's value is applied again.</summary>
    [Serialized]
    private float TresholdCheck;

    private double _nextTreshold;

    public float CurrentRenderScale => RenderSettings.Active.RenderScale;

    public int CurrentMSAASampleCount => RenderSettings.SampleCount;

    public int CurrentVSYNCCount => RenderSettings.VerticalSync ? 1 : 0;

    public void SetMSAA(int count) => RenderSettings.Active.Smoothing = count > 1;

    public void IncreaseRenderScale(float amount) => Apply(CurrentRenderScale + amount);

    public void DecreaseRenderScale(float amount) => Apply(CurrentRenderScale - amount);

    public void FrameTick()
    {
        if (Time.Now <= _nextTreshold)
            return;
        // Counted from now, not from the old due time: with a threshold of 2, a write at 10.0 is
        // repeated in the first frame after 12.0.
        _nextTreshold = Time.Now + TresholdCheck;
        Apply(Slider.Value);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Slider.OnValueChanged.AddListener(Apply);
    }

    private static void Apply(float scale) => RenderSettings.Active.RenderScale = Math.Clamp(scale, 0.2f, 1);
}
