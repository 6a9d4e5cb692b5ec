namespace Vantor;

/// <summary>Does nothing, and optionally finishes immediately.</summary>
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
