namespace Vantor;

/// <summary>Scales a turn speed along a window, then restores the value that it had on enter.</summary>
public sealed class OrdynMomentWindowCanRotateState : BaseOrdynMomentWindowEffectState
{
    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _turnSpeed = new();

    /// <summary>Position within the range over the window's progress.</summary>
    [Serialized]
    private AnimationCurve _curve = new();

    /// <summary>Factors of the base value, from X to Y.</summary>
    [Serialized]
    private Vector2 _range;

    private float _enteredValue;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _enteredValue = _turnSpeed.GetDataSet(Main).Current;
    }

    protected override void UpdateStaying()
    {
        var along = _curve.Evaluate(ActiveWindow!.CalculateAndGetWindowPercentage());
        _turnSpeed.Data.Current = MathUtil.Lerp(_range.X, _range.Y, along) * _turnSpeed.Data.Base;
    }

    protected override void OnFinalizeCurrentFX() => _turnSpeed.Data.Current = _enteredValue;
}
