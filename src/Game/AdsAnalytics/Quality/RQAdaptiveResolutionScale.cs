namespace Game;

/// <summary>The simpler alternative to <see cref="FPSAdaptiveQuality"/>: three render scales chosen by the frame rate.</summary>
public sealed class RQAdaptiveResolutionScale : MonoStateComponent
{
    [Serialized]
    private VarField<floatCVK, float> _latestFPS = new();

    public float CurrentRenderScale => RenderSettings.Active.RenderScale;

    public int CurrentMSAASampleCount => RenderSettings.SampleCount;

    public int CurrentVSYNCCount => RenderSettings.VerticalSync ? 1 : 0;

    public void SetRenderScale(float value) => RenderSettings.Active.RenderScale = Math.Clamp(value, 0.2f, 1);

    /// <summary>The window's sample count is fixed once it is open, so this switches the smoothing pass.</summary>
    public void SetMSAA(int quality) => RenderSettings.Active.Smoothing = quality > 1;

    public void IncreaseRenderScale(float amount) => SetRenderScale(CurrentRenderScale + amount);

    public void DecreaseRenderScale(float amount) => SetRenderScale(CurrentRenderScale - amount);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _latestFPS.Get(VariableBlackboard);
        this.OnUpdate(s => s.Adapt(s._latestFPS.Value));
    }

    private void Adapt(float fps)
    {
        if (fps < 20)
            SetRenderScale(0.4f);
        else if (fps < 40)
            SetRenderScale(0.6f);
        else if (fps > 45)
            SetRenderScale(0.85f);
    }
}
