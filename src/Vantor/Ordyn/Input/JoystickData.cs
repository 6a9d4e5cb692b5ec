namespace Vantor;

/// <summary>The state of a <see cref="MobileJoystick"/> in one frame. Locations and raw values are in screen pixels.</summary>
public readonly record struct JoystickData(
    float rawMagnitude,
    Vector2 rawVector,
    Vector2 normalizedVector,
    float normalizedMagnitude,
    float outputMagnitude,
    Vector2 outputVector,
    Vector2 stickLocation,
    Vector2 anchorLocation
);

public sealed class JoystickEvent : EngineEvent<JoystickData>;
