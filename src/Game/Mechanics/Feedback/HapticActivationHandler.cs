/*
 * Copies the player's setting to the haptics service when the application is prepared and again at
 * each change, until this component is destroyed.
 */
namespace Game;

/// <summary>Keeps the device's haptics in sync with the player's setting.</summary>
public sealed class HapticActivationHandler : DirezizApplicationBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> _isHapticEnabledCVK = new();

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _isHapticEnabledCVK.Get(null)?.onVariableValueChanged += ToggleHaptic;
        // The event reports only later changes, so the current value is applied here.
        ToggleHaptic(_isHapticEnabledCVK.Value);
    }

    public void ToggleHaptic(bool value) => Services.Haptics.IsEnabled = value;

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _isHapticEnabledCVK.Variable?.onVariableValueChanged -= ToggleHaptic;
    }
}
