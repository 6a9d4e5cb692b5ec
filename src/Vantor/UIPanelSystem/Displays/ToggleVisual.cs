namespace Vantor;

/// <summary>Drives an animator from a toggle.</summary>
public sealed class ToggleVisual : Component
{
    [Serialized]
    private Animator _toggleAnimator;

    [Serialized]
    private Toggle _toggle;

    [Serialized]
    private string _activeStateName = "ToggleActive";

    [Serialized]
    private string _inactiveStateName = "ToggleInactive";

    [Serialized]
    private string _activeTriggerName = "DoActive";

    [Serialized]
    private string _inactiveTriggerName = "DoInactive";

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _toggle.OnValueChanged.AddListener(OnValueChanged);
        _toggleAnimator.Play(_toggle.IsOn ? _activeStateName : _inactiveStateName);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _toggle.OnValueChanged.RemoveListener(OnValueChanged);
    }

    private void OnValueChanged(bool isOn) =>
        _toggleAnimator.SetTrigger(_toggle.IsOn ? _activeTriggerName : _inactiveTriggerName);
}
