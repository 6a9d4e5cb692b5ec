/*
 * Declares bodiless key types for input objects; a generic base fixes the value type of two.
 */
namespace Vantor;

/// <summary>Identifies one <see cref="InputGenerator"/>.</summary>
public sealed class InputKey : DataAsset;

public sealed class MobileJoystickCVK : CustomVariableKey<MobileJoystick>;

public sealed class SwipeInputCVK : CustomVariableKey<SwipeInput>;
