namespace Drevno;

/// <summary>Gives some axes of its world scale the same value at the start.</summary>
public sealed class UniformScaled : Component
{
    [Serialized]
    public V3AxisCombination Axis;

    /// <summary>Whether the smallest or the largest of those axes is used.</summary>
    [Serialized]
    public MinMaxValueType ScaleType;

    public void ScaleUniform()
    {
        var scale = Transform.LossyScale;
        var neutral = new Vector3(ScaleType == MinMaxValueType.Min ? float.MaxValue : float.MinValue);
        var uniform = Vector3Extensions.GetMinOrMaxValue(ScaleType, neutral.Set(scale, Axis));
        Transform.SetGlobalScale(scale.Set(new Vector3(uniform), Axis));
    }

    protected override void WhenStarted() => ScaleUniform();
}
