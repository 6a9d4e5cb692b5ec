namespace Game;

/// <summary>Drives a toggleable in custom mode from an animation that another component plays.</summary>
public sealed class OrdynUpdateToggleableVisibilityByAnimation : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<IOrdynAnimation> _animation = new();

    [Serialized]
    private VantDataSetGetter<ToggleableDataSet> _data = new();

    /// <summary>The animation closes the toggleable instead of opening it.</summary>
    [Serialized]
    private bool _inverse;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _animation.GetDataSet(Main);
        _data.GetDataSet(Main);
        this.OnUpdate(s => s.Follow(s._animation.Data.NormalizedTime));
    }

    private void Follow(float time) => _data.Data.UpdateVisibility(_inverse ? 1 - time : time);
}
