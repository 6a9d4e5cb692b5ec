namespace Game;

/// <summary>Shows how full the bag is.</summary>
public sealed class RQVacuumCleanerEffectDataSet : MBDataSet
{
    [Serialized]
    private int _fillBlendShapeIndex;

    /// <summary>The blend shape's weight when empty and when full.</summary>
    [Serialized]
    private Vector2 _fillRange;

    [Serialized]
    private BlendShapes _vacuumFillingRenderer;

    /// <summary>Fraction of the bag that each victim fills.</summary>
    [Serialized]
    private float _perVacuumFillIncrease = 0.1f;

    /// <summary>Fill steps per second.</summary>
    [Serialized]
    private float _fillSpeed = 10;

    public float PerVacuumFillIncrease => _perVacuumFillIncrease;

    public float FillSpeed => _fillSpeed;

    public void SetFillPercentage(float fill) =>
        _vacuumFillingRenderer.SetWeight(_fillBlendShapeIndex, MathUtil.Lerp(_fillRange.X, _fillRange.Y, fill));

    /// <summary>Returns the blend shape's weight.</summary>
    public float GetFillPercentage() => _vacuumFillingRenderer.GetWeight(_fillBlendShapeIndex);
}
