using System.Collections;

namespace Drevno.UI;

/// <summary>Ramps floats of its image's material, one after another, on a copy of the material.</summary>
public sealed class UnlockVFX : Component
{
    [Serialized]
    public UIShaderAnimation[] Animations = [];

    /// <summary>Seconds of real time before the first ramp.</summary>
    [Serialized]
    public float Delay = 2;

    private Material? material;
    private Routine? _routine;

    public void Play()
    {
        if (material is null && this.RequireComponent<Image>() is { } image)
            material = image.Material = image.Material is { } shared ? new Material(shared) : new Material();
        if (material is not null)
            this.StartCleanRoutine(Animate(material), ref _routine);
    }

    protected override void WhenDisabled() => StopRoutine(_routine);

    private IEnumerator Animate(Material target)
    {
        yield return Wait.RealSeconds(Delay);
        foreach (var ramp in Animations)
        {
            for (var elapsed = 0f; elapsed < ramp.Time; )
            {
                elapsed += Time.Delta;
                target.SetFloat(ramp.Keyword, MathUtil.Lerp(ramp.Value, ramp.EndValue, elapsed / ramp.Time));
                yield return null;
            }
            target.SetFloat(ramp.Keyword, ramp.ResetValue);
        }
    }

    /// <param name="Keyword">The name of the material's float.</param>
    /// <param name="ResetValue">Set when the ramp has ended.</param>
    /// <param name="Time">The duration in seconds.</param>
    public readonly record struct UIShaderAnimation(
        string Keyword,
        float Value,
        float EndValue,
        float ResetValue,
        float Time
    );
}
