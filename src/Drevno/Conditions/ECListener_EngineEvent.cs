/*
 * Invokes an authored engine event when the base class has counted enough completions.
 */
namespace Drevno;

public sealed class ECListener_EngineEvent : ECListener
{
    [Serialized]
    public EngineEvent Event = new();

    public override void OnTotalCompleted() => Event.Invoke();
}
