namespace Drevno;

/// <summary>Copies <see cref="ParameterValue"/> into an animator's float every frame.</summary>
public sealed class AnimatorFloatParameterSyncer : Component, IFrameTick
{
    [Serialized]
    private string animatedParameterName = "";

    /// <summary>Defaults to the animator on the same object.</summary>
    [Serialized]
    private Animator? animator;

    [Serialized]
    public float ParameterValue;

    public void FrameTick() => SetValue(ParameterValue);

    public void SetValue(float value) => animator?.SetFloat(animatedParameterName, value);

    protected override void WhenCreated() => animator ??= GetComponent<Animator>();
}
