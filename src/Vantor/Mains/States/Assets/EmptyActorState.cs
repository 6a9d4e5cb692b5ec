namespace Vantor;

/// <summary>Does nothing, or finishes at once.</summary>
public class EmptyActorState : ActorState
{
    [Serialized]
    private bool _immediateFinish;

    protected override void OnMainEnter()
    {
        base.OnMainEnter();
        if (_immediateFinish)
            Finish();
    }
}
