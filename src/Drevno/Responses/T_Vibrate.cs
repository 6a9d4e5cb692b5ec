/*
 * Plays the configured haptic effect on each response, whatever collider enters.
 */
namespace Drevno;

public sealed class T_Vibrate : BaseTriggerResponse
{
    [Serialized]
    public HapticType Haptic;

    public override void OnResponse(Collider interaction) => Services.Haptics.Play(Haptic);
}
