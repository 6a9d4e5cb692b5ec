namespace Drevno;

/// <summary>Scales a bar along x by the fraction of health that is left.</summary>
public sealed class HealthBar : Component
{
    [Serialized]
    private Transform fillingBar;

    [Serialized]
    private HealthHandler healthHandler;

    protected override void WhenCreated() => healthHandler.OnValueChanged += SetBar;

    protected override void WhenDestroyed()
    {
        healthHandler.OnValueChanged -= SetBar;
        base.WhenDestroyed();
    }

    private void SetBar(float perc) => fillingBar.LocalScale = new Vector3(Math.Max(0, perc), 1, 1);
}
