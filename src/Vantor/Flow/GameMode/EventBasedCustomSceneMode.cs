namespace Vantor;

/// <summary>Finishes when a keyed event is raised, regardless of the sender.</summary>
public sealed class EventBasedCustomSceneMode : MonoStateComponent
{
    [Serialized]
    private OrdynEventField _finishEvent = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(_finishEvent, (s, _) => s.FinishIfNot());
    }
}
