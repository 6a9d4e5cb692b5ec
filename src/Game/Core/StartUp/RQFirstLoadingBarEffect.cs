/*
 * Starts the bar at zero, then polls the load variable on each static update once injection has
 * made it available, and stops when destroyed.
 */
namespace Game;

/// <summary>Shows the progress of the initial load.</summary>
public sealed class RQFirstLoadingBarEffect : DirezizApplicationBehaviour
{
    [Serialized]
    private VarField<floatCVK, float> _loadPercentage = new();

    [Serialized]
    private Text _text;

    [Serialized]
    private Slider _slider;

    /// <summary>
    /// Prevents a second registration when injection repeats, and tells destruction whether there
    /// is one to remove.
    /// </summary>
    private bool _registeredToUpdate;

    public override void OnApplicationInjected(bool wasInjected)
    {
        base.OnApplicationInjected(wasInjected);
        _loadPercentage.Get(null);
        if (_registeredToUpdate)
            return;
        StaticUpdater.onUpdate += OnUpdate;
        _registeredToUpdate = true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Show(0);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        // The static updater would otherwise keep calling this object after its destruction.
        if (_registeredToUpdate)
            StaticUpdater.onUpdate -= OnUpdate;
        _registeredToUpdate = false;
    }

    private void OnUpdate()
    {
        // Skips rebuilding the text while the slider already shows the current value.
        if (_slider.Value != _loadPercentage.Value)
            Show(_loadPercentage.Value);
    }

    private void Show(float loaded)
    {
        _slider.Value = loaded;
        // The variable is a fraction: 0.456 gives "% 46".
        _text.Value = $"% {MathF.Round(loaded * 100)}";
    }
}
