namespace Game;

/// <summary>Lets the toggle on its object show and change a global flag.</summary>
public sealed class SettingToggle : Component
{
    [Serialized]
    private VarField<boolCVK, bool> _setting = new();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        var toggle = GetComponent<Toggle>()!;
        _setting.Get(null);
        toggle.IsOn = _setting.Value;
        toggle.OnValueChanged.AddListener(Write);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        GetComponent<Toggle>()!.OnValueChanged.RemoveListener(Write);
    }

    private void Write(bool isOn) => _setting.Value = isOn;
}
