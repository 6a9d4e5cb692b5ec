/*
 * Starting a shake sets full amplitude and a countdown, which the frame tick turns into a fading
 * amplitude.
 */
namespace Game;

/// <summary>Shakes a virtual camera, fading out linearly.</summary>
public sealed class RocketCameraShake1 : Component, IFrameTick
{
    [Serialized]
    private VirtualCamera camrigVirtualCamera;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float ShakeTime;

    /// <summary>Meters.</summary>
    [Serialized]
    private float intensity;

    private float shakeTimer;

    public void ShakeCamera() => (camrigVirtualCamera.ShakeAmplitude, shakeTimer) = (intensity, ShakeTime);

    public void FrameTick()
    {
        if (shakeTimer <= 0)
            return;
        shakeTimer -= Time.Delta;
        // With ShakeTime 2 and 0.5 left, a quarter remains; Max ends an overshooting timer at
        // exactly 0.
        camrigVirtualCamera.ShakeAmplitude = intensity * Math.Max(0, shakeTimer / ShakeTime);
    }
}
